import { gql } from '#/core/documents';
import { type Raw, RecordModel } from '#/core/records';
import { query } from '#/core/requests';
import { Institute } from './Institute';
import { InstitutePersons } from './InstitutePersons';

/** Whose page it is. */
const header = gql`
  id slug name country state wikipedia { localized_name { cn en } localized_description { cn en } }
`;

export const getHighSchoolAdmissions = query(
  'institute.getBySlug',
  Institute,
  gql<{ slug: string }>`
    query highSchoolZhaosheng($slug: String!) {
      institute {
        getBySlug(slug: $slug) {
          ${header}
          undergraduate { tuition_fees { description } }
          china { further_study_description }
          info { study_abroad_description }
        }
      }
    }
  `,
);

class AlumniPage extends RecordModel {
  get school() {
    return this.part('getBySlug', () => Institute);
  }
  get people() {
    return this.many('search_persons.items', () => InstitutePersons);
  }
}

export const getHighSchoolAlumni = query(
  'institute',
  (answer: unknown) => new AlumniPage((answer ?? {}) as Raw),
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
  Institute,
  gql<{ slug: string }>`
    query highSchoolShizi($slug: String!) {
      institute { getBySlug(slug: $slug) { ${header} academics { teacher } } }
    }
  `,
);

export const getHighSchoolLife = query(
  'institute.getBySlug',
  Institute,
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
