import { gql } from '#/core/documents';
import { type Raw, RecordModel } from '#/core/records';
import { change, query } from '#/core/requests';
import type { Stage } from '#/core/UserState';
import { Opportunity } from './Opportunity';

const text = gql`{ en cn }`;
const institute = gql`wikipedia { localized_name ${text} } logo_url`;
const dates = gql`end_date end_time start_date start_time expired`;

/** All of an opportunity that its page shows; its cards need most of it. */
export const opportunityFields = gql`
  auxiliary {
    admission_consultation { institute_participate ${text} service_platform ${text} }
    phd_open_position { enroll_term enroll_year projectgroup_link laboratory_link }
    company_internship { minimum_working_days salary { min_max_salary { lower_bound upper_bound } unit } }
    competition { participation_type }
    conference { paper_submission_instruction ${text} }
    exchange_program { exchange_institute { ${institute} slug kind } exchange_institute_slug }
  }
  basic {
    name ${text} bookmarked organizer ${text} competition_slug conference_slug created creator description ${text}
    num_checklist num_bookmark id info_completeness kind labels modified modifier
    related_institute { ${institute} cover_url slug kind name }
    related_institute_slug schedule ${text} source ${text} related_fos_key
    related_field_of_studies { key name ${text} hide_from_list }
    my_checklist { id deadline }
    cooperate_status
  }
  event {
    address { address ${text} gps { lat lon } }
    costs ${text} responsibilities ${text}
    date { ${dates} }
    lecturers { name name_en introduction introduction_en }
    contact { name name_en email phone qq wechat fax }
    welfare ${text} form_of_play official_link
  }
  registration {
    date { ${dates} end_date_description ${text} }
    number_of_recruits ${text}
    requirement { overview ${text} }
    material_description ${text}
    method {
      process ${text} website
      contact { name name_en introduction introduction_en email phone qq website wechat fax }
    }
  }
`;

type OpportunitySearch = {
  offset: number;
  size: number;
  q?: string;
  kind?: string[] | null;
  grade?: string[] | null;
  institute_slug?: string;
  field_of_study?: string[] | null;
  date_range?: string;
  lat?: number;
  lon?: number;
  order_by?: string;
  country?: string[] | null;
  province?: string | null;
  address?: string | null;
};

class OpportunityPage extends RecordModel {
  constructor(
    dict: Raw,
    private readonly stage?: Stage,
  ) {
    super(dict);
  }
  get items() {
    return this.many('items', () => Opportunity, this.stage);
  }
  /** How many the service has found in all. */
  get count() {
    return this.number('page_info.count');
  }
}

const record = (value: unknown) => value as Raw | null;

const search = query(
  'opportunity.search',
  record,
  gql<OpportunitySearch>`
    query getOpportunityListQuery(
      $q: String, $size: Int, $offset: Int, $kind: [String], $grade: [String], $institute_slug: String,
      $field_of_study: [String], $date_range: String, $lat: Float, $lon: Float, $order_by: String, $country: [String],
      $province: String, $address: String
    ) {
      opportunity {
        search(
          q: $q, size: $size, offset: $offset, kind: $kind, grade: $grade, institute_slug: $institute_slug,
          field_of_study: $field_of_study, date_range: $date_range, lat: $lat, lon: $lon, order_by: $order_by,
          country: $country, province: $province, address: $address
        ) {
          items { ${opportunityFields} }
          page_info { count }
        }
      }
    }
  `,
);

/** One page of them. The `stage` of the user decides about some words. */
export const searchOpportunities = async ({ stage, ...variables }: OpportunitySearch & { stage?: Stage }) =>
  new OpportunityPage((await search(variables)) ?? {}, stage);

const get = query(
  'opportunity.get',
  record,
  gql<{ id: string; similar_opportunity_size: number; similar_opportunity_offset: number }>`
    query getOpportunityDetail(
      $id: String!, $similar_opportunity_size: Int!, $similar_opportunity_offset: Int
    ) {
      opportunity {
        get(id: $id) {
          ${opportunityFields}
          similar_opportunities(size: $similar_opportunity_size, offset: $similar_opportunity_offset) {
            items { ${opportunityFields} }
          }
        }
      }
    }
  `,
);

/** With six similar ones. */
export async function getOpportunity({ id, stage }: { id: string; stage?: Stage }) {
  const found = await get({ id, similar_opportunity_size: 6, similar_opportunity_offset: 0 });
  return found && new Opportunity(found, stage);
}

const result = gql`{ error_msg status sub_kind }`;

/** `user_id` is the account's uuid. */
type Mark = { doc_id: string; doc_type: 'opportunity'; user_id: string };

export const addCollect = change(
  'userAction.add_bookmark_doc',
  gql<Mark>`
    mutation addCollect($doc_id: String, $user_id: String, $doc_type: String) {
      userAction { add_bookmark_doc(doc_id: $doc_id, user_id: $user_id, doc_type: $doc_type) ${result} }
    }
  `,
);

export const removeCollect = change(
  'userAction.delete_bookmark_doc',
  gql<Mark>`
    mutation removeCollect($doc_id: String, $user_id: String, $doc_type: String) {
      userAction { delete_bookmark_doc(doc_id: $doc_id, user_id: $user_id, doc_type: $doc_type) ${result} }
    }
  `,
);

/** Counts one more view. */
export const seeOpportunity = change(
  'userAction.add_doc_see_num',
  gql<Omit<Mark, 'user_id'>>`
    mutation seeOpportunity($doc_id: String, $doc_type: String) {
      userAction { add_doc_see_num(doc_id: $doc_id, doc_type: $doc_type) ${result} }
    }
  `,
);
