import { gql } from '#/core/documents';
import { query } from '#/core/requests';
import { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';

const name = gql`name { cn en }`;
const threads = gql`{ title thread_id thread { replies(size: 1) { id content { excerpt } } } }`;
const people = gql`{ name introduction image }`;

export const getFieldOfStudy = query(
  'field_of_study.get',
  FieldOfStudy,
  gql<{ key: string }>`
    query getFieldOfStudy($key: String!) { field_of_study { get(key: $key) { ...fieldOfStudy } } }
    ${gql`
      fragment fieldOfStudy on FieldOfStudy {
        key ${name} category_2
        data {
          application { overview }
          career {
            overview num_graduate intro_graduate rate_employment intro_employment salary_overview expected_salary
            salary_infos { stat_year work_country annual_salary_average { price } }
            employers { institute_slug logo name }
            region_distribution { name popularity_percentage }
            industry_after_graduation { name percentage }
            related_careers { key ${name} }
          }
          studies {
            overview subfields_overview
            subfields { name overview }
            journals { ISSN image name url }
            skills { title content }
            professors ${people}
          }
        }
        related_departments
        related_subfields { subfields field_of_study_key }
        history
        first_impressions { content image }
        homologies { common_word field_of_study_word }
        hot_topics { title explanation }
        major_analysis ${threads}
        misunderstandings ${threads}
        interviews ${threads}
        comments ${threads}
        ratio_intro ratio_female_to_male ratio_science_to_art national_college_entrance_exam_majors
        celebrities ${people}
      }
    `}
  `,
);
