/*
 * Builds the requests behind the information page: overview, introduction, academics and phone
 * numbers. Each joins the path at which its answer is found, the class that takes it, and a
 * GraphQL document. Overview and introduction are built once for each kind of institute when the
 * module loads, with the fields that differ put into a common document. What callers get is a
 * function that needs only the slug.
 */
import { composed, type Document, gql } from '#/core/documents';
import { orEmpty } from '#/core/records';
import { query } from '#/core/requests';
import { Institute } from '#/data/content/institute/Institute';
import { type InstituteKind, type InstituteLocation, kinds } from '#/institute/kinds';
import { Academics } from './Academics';
import { Introduction, Overview } from './Introduction';

type Of = { slug: string };

/**
 * The kind decides which rankings are asked for: their keys are joined into the selection, so a
 * ranking added to a kind is requested without a change here, provided the service has a field by
 * that key.
 */
const overview = ({ rankings }: InstituteKind) => {
  // The answer is taken at institute and not at getBySlug, because the rankings by field of study
  // stand beside getBySlug and would be lost.
  const request = query(
    'institute',
    orEmpty(Overview),
    gql<Record<string, string>>`
      query firstScreenDataQuerier($slug: String!, $getInstituteFieldOfStudyRankings: String) {
        institute {
          institute_field_of_study_rankings(slug: $getInstituteFieldOfStudyRankings) {
            rankings { quorvan cn global }
            field_of_study { name { cn en } }
          }
          getBySlug(slug: $slug) {
            ranking { ${composed(rankings.map(([key]) => key))} }
            wikipedia { localized_description { en cn } }
          }
        }
      }
    `,
  );
  // The same slug goes out twice, as the two fields read it from variables of different names.
  return ({ slug }: Of) => request({ slug, getInstituteFieldOfStudyRankings: slug });
};

/** What an introduction begins with. */
export const getOverview = { chinese: overview(kinds.chinese), foreign: overview(kinds.foreign) };

/**
 * Takes the fields of one kind as a document without variables of its own, since it is placed
 * inside a query that declares only the two slugs.
 */
const introduction = (details: Document<void>) => {
  // Read from institute for the same reason as the overview: the persons found by search_persons
  // are a sibling of getBySlug.
  const request = query(
    'institute',
    orEmpty(Introduction),
    gql<Record<string, string>>`
      query otherScreenDataQuerier($search_persons_slug: String, $slug: String!) {
        institute {
          search_persons(institute_slug: $search_persons_slug) { items { id name { cn en } profile_picture } }
          getBySlug(slug: $slug) { ${details} }
        }
      }
    `,
  );
  // One slug fills both variables, so the persons belong to the institute whose details are
  // loaded.
  return ({ slug }: Of) => request({ slug, search_persons_slug: slug });
};

/**
 * Just the ratio over all degrees, which is enough for an introduction. It is put in once for each
 * of the four ways in the Chinese details.
 */
const share = gql`{ all_degrees { ratio } }`;

/** The rest of it. */
export const getIntroduction: Record<InstituteLocation, ReturnType<typeof introduction>> = {
  chinese: introduction(gql`
    info {
      school_and_departments { name { cn } description { cn } }
      founding_year anniversary motto history
    }
    student { women_percentage num_undergrad num_grad num_foreign }
    campus { facility { num_book } green_space_size stadium_size }
    graduations {
      year employment ${share} domestic_postgraduate ${share} study_abroad ${share} entrepreneurship ${share}
    }
  `),
  foreign: introduction(gql`
    info {
      campus_setting location campus dorms sports total_crime total_students founding_year history facts
      alumni_infos { name }
    }
    campus { campus_size }
    undergraduate { housing { types_of_housing percentage_living_out forced_housing } }
    student {
      num_undergrad num_grad num_international_undergraduate num_international_graduate out_of_state_percentage
      women_percentage num_countries_of_international_students
      diversity { hispanic black white asian hawaiian_pacific indian_alaskan multi_race }
    }
  `),
};

/**
 * Selection shared by the lists of labs and centres; the url is what a press on an entry opens.
 */
const named = gql`{ name url }`;

/**
 * Everything wanted lies under getBySlug, so the path goes one step deeper than above. The query
 * has the same name as the overview's, so whatever goes by that name, such as the answers in the
 * tests, concerns both.
 */
export const getAcademics = query(
  'institute.getBySlug',
  orEmpty(Academics),
  gql<Of>`
    query firstScreenDataQuerier($slug: String!) {
      institute {
        getBySlug(slug: $slug) {
          academics {
            teacher student_teacher_ratio num_thousand_talents_plan num_thousand_talents_plan_youth
            num_yangtze_river_scholar num_yangtze_river_scholar_distinguished_professors num_yangtze_river_scholar_youth
            ratio_double_professional_faculty
            national_special_disciplines national_key_disciplines national_key_cultivated_disciplines
            provincial_key_disciplines
            postdoc_stations_disciplines { name field_of_study_key }
            national_labs ${named}
            national_key_labs ${named}
            national_engineering_research_center ${named}
            national_engineering_and_technical_research_center ${named}
            education_department_key_lab ${named}
            education_department_arts_and_social_science_research_base ${named}
            national_research_centers ${named}
            national_engineering_labs ${named}
            key_labs_of_national_defense_science_and_technology ${named}
            national_key_labs_of_state_co_construction ${named}
            education_department_engineering_research_center ${named}
            joint_labs_for_international_cooperation ${named}
          }
          china { double_first_class { disciplines { field_of_study_key name } university_type } }
          student {
            num_china_academy_of_science_fellow num_master_programs num_master_programs_sub num_phd_programs
            num_phd_programs_sub
          }
        }
      }
    }
  `,
);

/**
 * Asks for two phone numbers only, so the Institute made from this answer can't be used for other
 * facts. The variable's name has to match the slug in Of.
 */
export const getPhones = query(
  'institute.getBySlug',
  orEmpty(Institute),
  gql<Of>`
    query navigationQuery($slug: String!) {
      institute { getBySlug(slug: $slug) { campus { security { hospital_phone service_phone } } } }
    }
  `,
);
