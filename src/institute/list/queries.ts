import { composed, gql } from '#/core/documents';
import { query } from '#/core/requests';
import { Institute } from '#/data/content/institute/Institute';

type InstituteVariables = {
  offset: number;
  size: number;
  q?: string;
  /** Codes, joined by commas; empty for the whole world. */
  country?: string;
  state?: string;
  ranking_key?: string;
  field_of_study?: string;
  field_of_study_ranking_key?: string;
  include_not_ranked?: boolean;
  china_degree?: string;
  exclude_country?: string[];
};

/** Each institute comes with its place in the one ranking that is asked for: a ranking's key is also its field's name. */
function searchedBy({ ranking_key, field_of_study }: InstituteVariables) {
  const rank = composed([
    ranking_key ? `ranking { ${ranking_key} }` : '',
    field_of_study ? `field_of_study { ${field_of_study} { ranking { cn global quorvan } } }` : '',
  ]);
  return gql<InstituteVariables>`
    query searchInstitute(
      $q: String, $field_of_study: String, $ranking_key: String, $lon: Float, $lat: Float, $country: String,
      $state: String, $field_of_study_ranking_key: String, $size: Int, $offset: Int, $include_not_ranked: Boolean,
      $china_degree: String, $exclude_country: [String]
    ) {
      institute {
        search(
          q: $q, field_of_study: $field_of_study, ranking_key: $ranking_key, lon: $lon, lat: $lat, country: $country,
          state: $state, field_of_study_ranking_key: $field_of_study_ranking_key, size: $size, offset: $offset,
          include_not_ranked: $include_not_ranked, china_degree: $china_degree, exclude_country: $exclude_country
        ) {
          items {
            slug name logo_url country country_data state state_en city_data city
            ${rank}
            wikipedia { localized_name { cn en } }
          }
        }
      }
    }
  `;
}

/** The rows of the lists of institutes. A ranking and a field of study must come from the filters, never from a link. */
export const listInstitutes = (variables: InstituteVariables) =>
  query('institute.search.items', [Institute], searchedBy(variables))(variables);
