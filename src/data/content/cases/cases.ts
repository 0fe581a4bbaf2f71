import { gql } from '#/core/documents';
import { logFailure } from '#/core/failures';
import { query, withAllVariables } from '#/core/requests';
import { checklistInfo } from '#/data/content/program/ChecklistItem';
import { CaseStudy } from './CaseStudy';

const name = gql`wikipedia { localized_name { cn en } }`;

const card = gql`
  id province category title num_checklist
  my_checklist { id }
  decision { institute { ${name} logo_url slug } }
  summary { tags }
  application { degree year field_of_studies { category_2 key name { en cn } } }
  background {
    undergrad { gpa { score scale } institute { name } }
    master { institute { name } }
  }
  exam { toefl { total } gre { total } gmat { total } ielts { total } lsat { total } }
`;

/** What cards show. */
export const caseCard = gql`fragment cardCaseStudy on Kase { ${card} }`;

export const getCaseStudy = query(
  'kase.get',
  CaseStudy,
  gql<{ id: string }>`
    query getCaseStudy($id: String!) { kase { get(id: $id) { ...completedCaseStudy } } }
    ${gql`
      fragment completedCaseStudy on Kase {
        ${card}
        content
        source { site_display url }
        admission_results { program_name institute_slug decision institute { name id ${name} } }
      }
    `}
  `,
);

type CaseSearch = {
  offset?: number;
  size?: number;
  tags?: string[] | null;
  field_of_study_keys?: string[] | null;
  institute_ids?: string[] | null;
  q?: string | null;
  category?: string | null;
};

export const searchCaseStudy = withAllVariables(
  query(
    'kase.search.items',
    [CaseStudy],
    gql<CaseSearch>`
      query searchCaseStudy(
        $size: Int, $tags: [String], $field_of_study_keys: [String], $institute_ids: [String], $offset: Int, $q: String,
        $category: String
      ) {
        kase {
          search(
            size: $size, tags: $tags, field_of_study_keys: $field_of_study_keys, institute_ids: $institute_ids,
            offset: $offset, q: $q, category: $category
          ) {
            items { ...cardCaseStudy }
          }
        }
      }
      ${caseCard}
    `,
  ),
);

const checklist = query(
  'kase.get',
  checklistInfo,
  gql<{ id: string }>`
    query getCaseChecklistInfo($id: String!) { kase { get(id: $id) { num_checklist my_checklist { id } } } }
  `,
);

/** The user's checklist for a case, and how many others there are. Never rejects: neither is there after a failure. */
export async function getCaseChecklistInfo(variables: {
  id: string;
}): Promise<Partial<ReturnType<typeof checklistInfo>>> {
  try {
    return await checklist(variables);
  } catch (error) {
    logFailure('Checklist info of a case failed', error);
    return {};
  }
}
