import { gql } from '#/core/documents';
import { Refusal } from '#/core/failures';
import { orEmpty } from '#/core/records';
import { query, refuse, withAllVariables } from '#/core/requests';
import { comment, person } from '#/data/community/selections';
import { Comment, type PostIds, Thread } from '#/data/community/Thread';
import { type Commenting, commentOnce } from '#/data/community/threads';
import { caseCard } from '#/data/content/cases/cases';
import { checklistInfo } from './ChecklistItem';
import { Program } from './Program';

/** What a programme looks like between other things. */
export const programSummary = gql`
  id computed_modified
  opportunity {
    kind who_can_apply start_date start_time end_date address labels institute_name schedule grade
    gps { lat lon }
  }
  position {
    address city experience_level
    duration_of_time { number_interval { max min } unit }
    number_of_opening { max min }
    salary { number_interval { max min } unit }
    working_day { max min }
    gps { lat lon }
  }
  basic {
    name term degree year num_bookmark bookmarked bookmarked_2 num_checklist cooperate_status
    my_checklist { id }
    field_of_studies { name { cn en } key category_2 hide_from_list }
    institute {
      name slug id logo_url one_sentence
      china { belong_to degree level type }
      company { financing_situation headquarters num_employees specialties introduction }
      ranking { qs times usnews }
      wikipedia { localized_name { cn en } }
    }
  }
  task { deadline { date name } }
`;

const card = gql`
  ${programSummary}
  opportunity { thread { id comments { ${comment} } } thread_id }
  basic { institute { kind } }
  task { deadline { datetime } }
`;

const similar = gql`
  items { ${card} detail_cards { title paragraphs { title description_html is_trial } } }
`;
const least = gql`{ description total { min } }`;
const document = gql`{ requirement_tags description }`;

/** What cards show. */
export const programCard = gql`fragment basicProgram on Program { ${card} }`;

/** What the page of a programme shows. */
const programDetails = gql`
  fragment program on Program {
    ${card}
    detail_cards { title paragraphs { title description_html is_trial } }
    similar_programs(offset: 0, size: 5) { ${similar} }
    similar_opportunities(offset: 0, size: 5) { ${similar} }
    related_cases(offset: 0, size: 5) { items { ...cardCaseStudy } }
    info { department school link admission_link contact { name phone email } }
    requirement {
      english { ibt ${least} ielts ${least} }
      grad { gre ${least} gmat ${least} }
      gpa { description min }
    }
    required_doc {
      ps ${document}
      recommendation_letter ${document}
      transcript { requirement_tags description option }
      resume ${document}
      other ${document}
    }
    online_application { application_fee_value application_fee_description }
    background_requirement { degree degree_cn }
  }
  ${caseCard}
`;

export const getProgram = query(
  'program.get',
  Program,
  gql<{ id: string }>`query getProgram($id: String!) { program { get(id: $id) { ...program } } } ${programDetails}`,
);

type Page = { offset: number; size: number };

export type ProgramSearch = Partial<Page> & {
  lat?: number | null;
  lon?: number | null;
  calculate_distance?: boolean | null;
  field_of_study?: string | null;
  field_of_study_irrelevant?: boolean | null;
  degree?: string[] | null;
  kind?: string[] | null;
  institute_slug?: string | null;
  order_by?: string | null;
  who_can_apply?: string[] | null;
  experience_level?: string[] | null;
  scenario?: string[] | null;
  q?: string | null;
  country?: string[] | null;
  city?: string | null;
  exclude_city?: string[] | null;
  /** Unless it is false, programmes that are over come too. */
  include_expired?: boolean | null;
  field_of_study_category?: string | null;
};

const search = withAllVariables(
  query(
    'program.search.programs',
    [Program],
    gql<ProgramSearch>`
      query searchProgram(
        $offset: Int, $size: Int, $lat: Float, $lon: Float, $calculate_distance: Boolean, $field_of_study: String,
        $field_of_study_irrelevant: Boolean, $degree: [String], $kind: [String], $institute_slug: String,
        $order_by: String, $who_can_apply: [String], $experience_level: [String], $scenario: [String], $q: String,
        $country: [String], $city: String, $exclude_city: [String], $include_expired: Boolean,
        $field_of_study_category: String
      ) {
        program {
          search(
            offset: $offset, size: $size, lat: $lat, lon: $lon, calculate_distance: $calculate_distance,
            field_of_study: $field_of_study, field_of_study_irrelevant: $field_of_study_irrelevant, degree: $degree,
            kind: $kind, institute_slug: $institute_slug, order_by: $order_by, who_can_apply: $who_can_apply,
            experience_level: $experience_level, scenario: $scenario, q: $q, country: $country, city: $city,
            exclude_city: $exclude_city, include_expired: $include_expired,
            field_of_study_category: $field_of_study_category
          ) {
            programs: items { ...basicProgram }
          }
        }
      }
      ${programCard}
    `,
  ),
);

export const searchProgram = (variables: ProgramSearch) =>
  search({ ...variables, include_expired: variables.include_expired !== false });

/** Opportunities for high schools. */
export const getHighSchoolProgram = query(
  'program.search.items',
  [Program],
  gql<
    Page & {
      kind: string[];
      location_type?: string;
      /** Keys, joined by commas. */
      grade?: string;
      field_of_study?: string;
      order_by: string;
      field_of_study_irrelevant: boolean;
    }
  >`
    query (
      $kind: [String], $location_type: [String], $grade: String, $field_of_study: String, $order_by: String,
      $size: Int, $offset: Int, $field_of_study_irrelevant: Boolean
    ) {
      program {
        search(
          kind: $kind, is_high_school_opportunity: true, include_expired: true, location_type: $location_type,
          grade: $grade, field_of_study: $field_of_study, order_by: $order_by, size: $size, offset: $offset,
          degree: ["opportunity"], field_of_study_irrelevant: $field_of_study_irrelevant
        ) {
          items { ${programSummary} task { deadline { datetime } } }
          page_info { count }
        }
      }
    }
  `,
);

/** The opportunities that a user has published. */
export const getMyOpportunities = query(
  'program.my_created_opportunity.items',
  [Program],
  gql<Page & { uuid: string; sort_by?: string }>`
    query queryOpportunitiesLists($uuid: String!, $offset: Int, $size: Int, $sort_by: String) {
      program {
        my_created_opportunity(uuid: $uuid, offset: $offset, size: $size, sort_by: $sort_by) {
          items {
            id doc_modified
            info { organizer }
            basic {
              degree name num_checklist num_bookmark fake_num_bookmark info_completeness
              institute { slug wikipedia { localized_name { cn en } } }
            }
            opportunity { kind start_date institute_name thread { created num_comments } }
          }
          page_info { count }
        }
      }
    }
  `,
);

/** The user's checklist for a programme, and how many others there are. */
export const getProgramChecklistInfo = query(
  'program.get.basic',
  checklistInfo,
  gql<{ id: string }>`
    query getProgramChecklistInfo($id: String!) {
      program { get(id: $id) { basic { num_checklist my_checklist { id } } } }
    }
  `,
);

/** The discussion of an opportunity. It has no id before the first comment. */
export const getProgramThread = query(
  'program.get.opportunity.thread',
  orEmpty(Thread),
  gql<{ id: string }>`
    query getProgramChecklistInfo($id: String!) {
      program {
        get(id: $id) {
          opportunity {
            thread { id comments { id liked num_like created content { body excerpt } author { id profile { ${person} } } } }
          }
        }
      }
    }
  `,
);

const addComment = query(
  'program.add_comment',
  (answer: unknown) => {
    const { result } = (answer ?? {}) as { result?: { comment_id: string; thread_id: string } };
    if (result) return result;
    refuse(answer);
    throw new Refusal('');
  },
  gql<{ comment_author_id: string; id: string; body: string }>`
    mutation addComment($comment_author_id: String!, $id: String!, $body: String!) {
      program {
        add_comment(comment_author_id: $comment_author_id, id: $id, body: $body) {
          result { comment_id thread_id }
          error_msg error_kind error_sub_kind
        }
      }
    }
  `,
);

/** Resolves with the comment's id and that of its discussion, which the first comment starts. */
export async function programAddComment(
  comment: { comment_author_id?: string; id: string; body: string },
  by: Commenting,
): Promise<PostIds> {
  const read = () => getProgramThread({ id: comment.id });
  const made = await commentOnce({ comment_author_id: '', ...comment }, addComment, read, by);
  return made instanceof Comment ? made.idDict : made;
}
