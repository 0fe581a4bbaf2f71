import { gql } from '#/core/documents';
import { query } from '#/core/requests';
import { caseCard } from '#/data/content/cases/cases';
import { programCard } from '#/data/content/program/programs';
import { OpportunityTopic } from './OpportunityTopic';

export const searchTopic = query(
  'program.search_topic',
  OpportunityTopic,
  gql<{ slug: string }>`
    query searchTopic($slug: String!) {
      program {
        search_topic(slug: $slug) {
          title
          opportunities { id position title opportunity { ...basicProgram } }
          advertisements { img_url position url }
          institutes {
            id position title
            institute {
              id slug name logo_url country country_data state state_en city_data city
              wikipedia { localized_name { cn en } localized_description { cn en } }
            }
          }
          kases { id position title kase { ...cardCaseStudy } }
          threads { id position title thread { id title } }
          tutorials { id position title tutorial { slug title } }
        }
      }
    }
    ${programCard}
    ${caseCard}
  `,
);
