import { gql } from '#/core/documents';
import { change, query } from '#/core/requests';
import type { Receiver } from '#/data/community/points';
import { Gift, Invitee, LedgerEntry, Member, Mission, MissionRecord, Notice, Order } from './models';

const gift = gql`id name pictures points remaining_quantity status target_user`;

export const searchGifts = query(
  'excitation.search_commodities.items',
  [Gift],
  gql<{ size: number; offset: number; status: string; show_hot_commodities?: boolean; target_user?: string }>`
    query search_commodities(
      $status: String, $size: Int, $offset: Int, $show_hot_commodities: Boolean, $target_user: String
    ) {
      excitation {
        search_commodities(
          status: $status, size: $size, offset: $offset, show_hot_commodities: $show_hot_commodities,
          target_user: $target_user
        ) { items { ${gift} } }
      }
    }
  `,
);

export const getGift = query(
  'excitation.get_commodity',
  Gift,
  gql<{ id: string }>`
    query get_commodity($id: String!) {
      excitation { get_commodity(id: $id) { ${gift} contact introduction redemption_process } }
    }
  `,
);

/** Resolves with the new order's id. */
export const pointsRedemption = change(
  'excitation.points_redemption',
  gql<{ id: string; receiving_information: Receiver }>`
    mutation pointsRedemption($id: String!, $receiving_information: InputExcitationUserAddress) {
      excitation {
        points_redemption(id: $id, receiving_information: $receiving_information) { error_msg status result sub_kind }
      }
    }
  `,
  ({ result }) => String(result),
);

export const getLedger = query(
  'excitation.points_records.items',
  [LedgerEntry],
  gql<{ size: number; offset: number; user_id: string }>`
    query pointsRecords($size: Int, $user_id: String, $offset: Int) {
      excitation {
        points_records(size: $size, user_id: $user_id, offset: $offset) { items { action created points source } }
      }
    }
  `,
);

export const searchOrders = query(
  'excitation.search_orders.items',
  [Order],
  gql<{ size: number; offset: number; user_id: string }>`
    query searchOrders($user_id: String, $size: Int, $offset: Int) {
      excitation {
        search_orders(user_id: $user_id, size: $size, offset: $offset) {
          items { id status created commodity_id commodity_info { name points } }
        }
      }
    }
  `,
);

export const getOrder = query(
  'excitation.get_order',
  Order,
  gql<{ id: string }>`
    query getOrder($id: String!) {
      excitation {
        get_order(id: $id) {
          status commodity_id commodity_info { name } created
          receiving_information { name phone address description weixin }
        }
      }
    }
  `,
);

/** How many people have come by the user's invitation. */
export const countInvitees = query(
  'excitation.invite_records.page_info.count',
  value => Number(value) || 0,
  gql`query getInviteLength { excitation { invite_records(size: 1) { page_info { count } } } }`,
);

export const getInvitees = query(
  'excitation.invite_records.items',
  [Invitee],
  gql<{ size: number; offset: number }>`
    query invite_records($size: Int, $offset: Int) {
      excitation {
        invite_records(size: $size, offset: $offset) { items { invite_time invitee_id invitee_user { user { name } } } }
      }
    }
  `,
);

type ServicePoints = { label?: { cn: string } | null; points?: (string | number)[] | null };

/** What each recommended service brings, in one column a service. */
export const getServicePoints = query(
  'dynamic_config.get_app_excitation_config.service_points_info',
  value => (Array.isArray(value) ? (value as ServicePoints[]) : []),
  gql`
    query getServicePointsInfo {
      dynamic_config { get_app_excitation_config { service_points_info { label { cn en } points } } }
    }
  `,
);

export const getQuestions = query(
  'dynamic_config.get_app_excitation_config.common_problem',
  value => (Array.isArray(value) ? (value as { title: string; answer: string }[]) : []),
  gql`
    query getCommonProblem { dynamic_config { get_app_excitation_config { common_problem { answer title } } } }
  `,
);

/** The campus community at one institute. */
export const searchMembers = query(
  'excitation.search_tvj_info.items',
  [Member],
  gql<{ size: number; offset: number; institute_slug: string }>`
    query search_tvj_info($institute_slug: String, $offset: Int, $size: Int) {
      excitation {
        search_tvj_info(institute_slug: $institute_slug, offset: $offset, size: $size) {
          items { points profile { avatar_key account_user { name permission_tags } } }
        }
      }
    }
  `,
);

/** The first members, and how many there are. */
export const countMembers = query(
  'excitation.search_tvj_info',
  value => {
    const { items, page_info } = (value ?? {}) as {
      items?: { profile?: { avatar_key?: string } }[] | null;
      page_info?: { count?: number };
    };
    return { count: page_info?.count ?? 0, avatars: (items ?? []).map(({ profile }) => profile?.avatar_key) };
  },
  gql<{ size: number; offset: number; institute_slug: string }>`
    query search_tvj_info($institute_slug: String, $offset: Int, $size: Int) {
      excitation {
        search_tvj_info(institute_slug: $institute_slug, offset: $offset, size: $size) {
          items { profile { avatar_key } } page_info { count }
        }
      }
    }
  `,
);

export const getNotices = query(
  'excitation.search_notices.items',
  [Notice],
  gql<{ size: number; offset: number }>`
    query search_notices($size: Int, $offset: Int) {
      excitation { search_notices(size: $size, offset: $offset) { items { id title created body } } }
    }
  `,
);

/** Whether the user has applied to join, and the question that tells what the community is. */
export const getApplication = query(
  'excitation.exist_application',
  (hasApplied, data) => ({
    hasApplied: hasApplied === true,
    questionId: (data as { dynamic_config?: { get_app_excitation_config?: { introduce_tvj_qa_id?: string } } })
      .dynamic_config?.get_app_excitation_config?.introduce_tvj_qa_id,
  }),
  gql<{ user_id: string }>`
    query exist_application($user_id: String!) {
      excitation { exist_application(user_id: $user_id) }
      dynamic_config { get_app_excitation_config { introduce_tvj_qa_id } }
    }
  `,
);

type Application = Record<'name' | 'institute_slug' | 'grade' | 'fos_key' | 'phone' | 'qq' | 'description', string>;

export const addApplication = change(
  'excitation.add_tvj_application',
  gql<Application>`
    mutation add_tvj_application(
      $qq: String!, $fos_key: String!, $grade: String!, $description: String!, $institute_slug: String!,
      $name: String!, $phone: String!
    ) {
      excitation {
        add_tvj_application(
          qq: $qq, fos_key: $fos_key, grade: $grade, description: $description, institute_slug: $institute_slug,
          name: $name, phone: $phone
        ) { error_msg status sub_kind }
      }
    }
  `,
);

export const searchMissions = query(
  'excitation.search_mission.items',
  [Mission],
  gql<{ size: number; offset: number }>`
    query search_mission($size: Int, $offset: Int) {
      excitation { search_mission(size: $size, offset: $offset) { items { id title points pictures } } }
    }
  `,
);

export const searchRecords = query(
  'excitation.search_mission_receive_records.items',
  [MissionRecord],
  gql<{ size: number; offset: number; status: string }>`
    query search_mission_receive_records($size: Int, $offset: Int, $status: String) {
      excitation {
        search_mission_receive_records(size: $size, offset: $offset, status: $status) {
          items { id mission { title points pictures } }
        }
      }
    }
  `,
);

export const getMission = query(
  'excitation.get_mission',
  Mission,
  gql<{ id: string }>`
    query get_mission($id: String!) {
      excitation {
        get_mission(id: $id) {
          id pictures title points receive_deadline complete_deadline introduction has_received status
        }
      }
    }
  `,
);

export const receiveMission = change(
  'excitation.receive_mission',
  gql<{ id: string }>`
    mutation receive_mission($id: String!) { excitation { receive_mission(id: $id) { error_msg status sub_kind } } }
  `,
);

export const getRecord = query(
  'excitation.get_mission_receive_record',
  MissionRecord,
  gql<{ id: string }>`
    query get_mission_receive_record($id: String!) {
      excitation {
        get_mission_receive_record(id: $id) {
          id created reward_time status mission { id title points pictures complete_deadline }
        }
      }
    }
  `,
);
