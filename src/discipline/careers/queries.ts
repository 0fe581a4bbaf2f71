import { gql } from '#/core/documents';
import { query } from '#/core/requests';
import { Career, CareerCategory, CareerItem } from './Career';

const name = gql`name { cn en }`;
const item = gql`key ${name}`;

export const getCareer = query(
  'career.get',
  Career,
  gql<{ key: string }>`
    query getCareer($key: String!) { career { get(key: $key) { ...career } } }
    ${gql`
      fragment career on Career {
        career_path {
          annual_salary_after_graduation { year_0_2 year_2_4 year_4_6 year_6_8 year_8_10 }
          career_cycle { year_0_2 year_0_2_name year_2_6 year_2_6_name year_6_10 year_6_10_name }
          recent_5year_salary { year2012 year2013 year2014 year2015 year2016 }
        }
        info {
          degree_distribution { bachelor doctorate high_school junior_college master }
          position_examples { junior_position_examples intermediate_position_examples senior_position_examples }
          task { description importance }
          relevant_abilities { description importance }
          relevant_certificates { description name }
          relevant_skills { description name }
          relevant_celebrities { image introduction name company { name } institute { name } }
          relevant_companies {
            slug name company { headquarters specialties num_employees }
          }
          relevant_question_answer { title thread_id }
          relevant_course_cores { ${name} slug }
          relevant_books_value { image ISSN ${name} websites { url } }
        }
        main_field_of_studies { ${item} }
        field_of_studies { ${item} }
        relevant_careers { ${item} }
        category1 category2 brief_introduction position_requirement ${item}
      }
    `}
  `,
);

export const searchAllCategories = query(
  'career.all_categories.items',
  [CareerItem],
  gql`query searchAllCategories { career { all_categories { items { ${item} } } } }`,
);

const findCategories = query(
  'career.search_categories.items',
  [CareerCategory],
  gql<{ category: string }>`
    query searchCategories($category: String!) {
      career { search_categories(category: $category) { items { category2 { ${item} } } } }
    }
  `,
);

/** The categories within a top one. */
export async function searchCategories(variables: { category: string }): Promise<CareerItem[]> {
  const [category] = await findCategories(variables);
  return category?.subcategories ?? [];
}

/** The careers of a category of the second level. */
export const searchCareers = query(
  'career.search.items',
  [CareerItem],
  gql<{ category: string }>`
    query searchCareers($category: String!) { career { search(category2: $category) { items { ${item} } } } }
  `,
);
