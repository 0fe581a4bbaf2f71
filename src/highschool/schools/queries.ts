import { gql } from '#/core/documents';
import type { Raw } from '#/core/records';
import { query } from '#/core/requests';
import { admissionsArticles } from '#/data/content/institute/admissionsArticles';
import { AlumniPage, HighSchool, ListedSchool } from './HighSchool';

const localizedName = gql`wikipedia { localized_name { cn en } }`;

/** Whose page it is, and what is shared of it. */
const header = gql`
  id slug kind name logo_url country state wikipedia { localized_name { cn en } localized_description { cn en } }
`;
const admissions = gql`undergraduate { tuition_fees { description } }`;

/** The whole record. */
export const getHighSchool = query(
  'institute.getBySlug',
  HighSchool,
  gql<{ slug: string }>`
    query getInstitute($slug: String!) {
      institute {
        getBySlug(slug: $slug) {
          ${header}
          cover_url official_website
          info {
            address phone email history study_abroad_description founding_year campus total_students motto dorms
            alumni_infos { description name }
          }
          academics { teacher }
          china { high_school_type high_school_level further_study_description }
          campus { school_type extracurricular_activities facility { description } }
          ${admissions}
          student { num_international_students }
        }
      }
    }
  `,
);

export interface HighSchoolFilter {
  high_school_type?: string;
  /** A province; all of them when it is empty. */
  state?: string;
  high_school_level?: string[];
  campus_school_type?: string[];
  public_or_private?: string[];
}

type Page = { offset: number; size: number };

export const getHighSchools = query(
  'institute.search.items',
  [HighSchool],
  gql<HighSchoolFilter & Page>`
    query getHighSchool(
      $size: Int, $offset: Int, $high_school_type: String, $high_school_level: [String], $campus_school_type: [String],
      $public_or_private: [String], $state: String
    ) {
      institute {
        search(
          institute_kind: "high_school", country: "cn", size: $size, offset: $offset,
          high_school_type: $high_school_type, high_school_level: $high_school_level,
          campus_school_type: $campus_school_type, public_or_private: $public_or_private, state: $state
        ) { items { slug name state ${localizedName} } }
      }
    }
  `,
);

const search = query(
  'institute.search.items',
  [HighSchool],
  gql<Page & { q: string; high_school_type: string; country: string }>`
    query getHighSchool($high_school_type: String, $country: String, $size: Int, $offset: Int, $q: String) {
      institute {
        search(
          institute_kind: "high_school", high_school_type: $high_school_type, country: $country, size: $size,
          offset: $offset, q: $q
        ) { items { slug name state ${localizedName} } }
      }
    }
  `,
);

/** China's general high schools by their name. */
export const searchHighSchools = (by: Page & { q: string }) =>
  search({ ...by, high_school_type: 'normal_high_school', country: 'cn' });

/** The directory of all schools that pupils may name as their own. */
export const searchHighSchool = query(
  'highschool.search.items',
  [ListedSchool],
  gql<Page & { school: string }>`
    query searchHighSchool($school: String, $size: Int, $offset: Int) {
      highschool { search(school: $school, size: $size, offset: $offset) { items { school slug city province } } }
    }
  `,
);

export const getHighSchoolAdmissions = query(
  'institute.getBySlug',
  HighSchool,
  gql<{ slug: string }>`
    query highSchoolZhaosheng($slug: String!) {
      institute {
        getBySlug(slug: $slug) {
          ${header} ${admissions} china { further_study_description } info { study_abroad_description }
        }
      }
    }
  `,
);
const getBriefs = admissionsArticles({ jianzhang: '招生简章' });

/** By the school's slug. */
export const getAdmissionBriefs = async (school: { tag: string }) => (await getBriefs(school)).of('jianzhang');

/** Nothing where there is no such school. */
export const getHighSchoolAlumni = query(
  'institute',
  (answer: unknown) => ((answer as Raw | null)?.getBySlug ? new AlumniPage(answer as Raw) : null),
  gql<{ slug: string }>`
    query highSchoolPersons($slug: String!) {
      institute {
        getBySlug(slug: $slug) { ${header} }
        search_persons(institute_slug: $slug) { items { description { cn en } id name { cn en } profile_picture } }
      }
    }
  `,
);

export const getHighSchoolFaculty = query(
  'institute.getBySlug',
  HighSchool,
  gql<{ slug: string }>`
    query highSchoolShizi($slug: String!) {
      institute { getBySlug(slug: $slug) { ${header} academics { teacher } } }
    }
  `,
);

export const getHighSchoolLife = query(
  'institute.getBySlug',
  HighSchool,
  gql<{ slug: string }>`
    query highSchoolLife($slug: String!) {
      institute {
        getBySlug(slug: $slug) {
          ${header}
          info { campus dorms }
          campus { facility { description } school_type extracurricular_activities }
        }
      }
    }
  `,
);
