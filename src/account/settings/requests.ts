import { gql } from '#/core/documents';
import { ApiClient, change } from '#/core/requests';

interface AccountFields {
  gender?: string;
  name?: string;
  bio?: string;
  /** The key of a field of study. */
  major?: string;
}

/** Resolves with the answer: a non-empty `error` in it says that the name is taken. */
export const setAccount = (fields: AccountFields) => ApiClient.post('/api/account/save/', { ...fields });

/** The own school and field of study at one degree: see `Profile.tagDegree`. */
export const setInstituteWithFos = change(
  'profile.set_user_tag',
  gql<{ degree: string; institute_slug?: string; field_of_study_key?: string }>`
    mutation set_user_tag($degree: String!, $institute_slug: String, $field_of_study_key: String) {
      profile {
        set_user_tag(degree: $degree, institute_slug: $institute_slug, field_of_study_key: $field_of_study_key) {
          error_msg status sub_kind
        }
      }
    }
  `,
);
