import { composed, gql } from '#/core/documents';
import { orEmpty, type Raw, RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import { admissionsArticles } from '#/data/content/institute/admissionsArticles';
import { Institute } from '#/data/content/institute/Institute';
import { InstitutePersons } from '#/data/content/institute/InstitutePersons';
import { InstituteZhaoshengInfo } from '#/data/content/institute/InstituteZhaoshengInfo';
import { instituteRankingKeys } from '#/data/content/institute/rankings';

const summary = gql`name id kind slug country logo_url state wikipedia { localized_name { cn en } }`;

export const getIntroduction = query(
  'institute.item',
  orEmpty(Institute),
  gql<{ key: string }>`
    query getInstitute($key: String!) {
      institute {
        item: getBySlug(slug: $key) {
          id slug name logo_url cover_url country state
          wikipedia { homepage_url localized_name { cn en } localized_description { cn en } }
          info {
            address email history alums
            gps { lat lon }
            public_or_private campus_setting location campus sports total_crime total_students facts
          }
          ranking_links { ${composed(instituteRankingKeys.map(key => `${key} { next_doc_id number prev_doc_id }`))} }
          china { belong_to degree level type }
          student {
            num_china_academy_of_science_fellow num_phd_programs num_phd_programs_sub num_master_programs
            num_master_programs_sub num_international_undergraduate num_undergrad num_grad num_foreign women_percentage
            diversity { asian black hispanic white }
            out_of_state_percentage
          }
        }
      }
    }
  `,
);

/** The alumni of an institute, or the one with an id. */
export const getAlumni = query(
  'institute.search_persons.items',
  [InstitutePersons],
  gql<{ institute_slug: string } | { person_ids: string }>`
    query institutePersonsQuery($institute_slug: String, $person_ids: String) {
      institute {
        search_persons(institute_slug: $institute_slug, preson_ids: $person_ids) {
          items {
            id name { cn en } profile_picture slug description { cn en }
            education_background {
              degree field_of_study_key field_of_study_name { cn en } institute_name { cn } institute { ${summary} }
            }
          }
        }
      }
    }
  `,
);

export const getAlumnus = async (variables: { person_ids: string }) => (await getAlumni(variables))[0];

export const getFaculty = query(
  'institute.getBySlug',
  orEmpty(Institute),
  gql<{ slug: string }>`
    query academicsInfo($slug: String!) {
      institute {
        getBySlug(slug: $slug) {
          ${summary}
          info { school_and_departments { type description { cn } name { cn } } }
          academics {
            teacher national_key_disciplines national_key_cultivated_disciplines provincial_key_disciplines
            national_special_disciplines
            national_labs { name url }
            national_key_labs { name url }
            national_engineering_labs { name url }
            national_engineering_research_center { name url }
            national_engineering_and_technical_research_center { name url }
            education_department_key_lab { name url }
            education_department_arts_and_social_science_research_base { name url }
          }
          student {
            num_china_academy_of_science_fellow num_phd_programs num_master_programs num_phd_programs_sub
            num_master_programs_sub
          }
        }
      }
    }
  `,
);

const getAdmissionsOffice = query(
  'institute.getBySlug',
  orEmpty(Institute),
  gql<{ slug: string }>`
    query instituteZhaosheng($slug: String!) {
      institute {
        getBySlug(slug: $slug) {
          ${summary}
          thread_tag { institute_resource { gaokao_info { constitution { id } } } }
          gaokao { admission_office_phone admission_office_website admission_office_address }
        }
      }
    }
  `,
);
const getArticles = admissionsArticles({ zhangcheng: '招生章程', jihua: '招生计划', jianzhang: '招生简章' });

/** The institute, then what has been written under its Chinese name. */
export async function getAdmissions(variables: { slug: string }) {
  const institute = await getAdmissionsOffice(variables);
  return { institute, articles: await getArticles({ tag: institute.cnName }) };
}

class ArticlePage extends RecordModel {
  get institute() {
    return this.part('institute.getBySlug', () => Institute);
  }
  /** Absent once it has been deleted. */
  get article() {
    return this.one('qa.get', () => InstituteZhaoshengInfo);
  }
}

export const getArticle = query(
  'qa',
  (_: unknown, data: Raw) => new ArticlePage(data),
  gql<{ id: string; slug: string }>`
    query admissionsDetail($id: String!, $slug: String!) {
      institute { getBySlug(slug: $slug) { ${summary} } }
      qa { get(id: $id) { id title content { body excerpt } } }
    }
  `,
);
