import { gql } from '#/core/documents';
import { change, query } from '#/core/requests';
import { type Contact, type Help, VolunteerProfile } from './models';
import type { Side } from './Side';

export const school = gql`wikipedia { localized_name { cn } }`;
const ownSchool = gql`name wikipedia { localized_name { cn en } }`;
export const help = gql`field { field_key other_field }`;
const certification = gql`check { official_certification expert_certification }`;
const experience = gql`
  experience {
    is_completed involved_zizhao_zongping apply_institutes { slug name wikipedia { localized_name { cn en } } } apply_majors { key name } dont encourage
    other_channel other_experience other_story reapply_institutes score task web_or_app_channel
  }
`;

/** The own profile, an empty one for who has none, and whether a campaign of the gaokao programme is on. */
export const getOwnProfile = query(
  'volunteer',
  value => {
    const { config, get_profile } = value as {
      config?: { participation_label_list?: { stop: boolean; scenario: string }[] | null } | null;
      get_profile?: Record<string, unknown> | null;
    };
    return {
      profile: new VolunteerProfile(get_profile ?? {}),
      isOpen: (config?.participation_label_list ?? []).some(({ stop, scenario }) => !stop && scenario === 'gaokao'),
    };
  },
  gql`
    query volunteer {
      volunteer {
        config { participation_label_list { stop scenario } }
        get_profile {
          basic {
            id is_completed prohibition scenario { gaokao { participation_label } }
            user_info {
              name phone qq local_students { province_key province_name } undergraduate_year major_key major_fake_name
              other_high_school high_school_slug high_school { ${ownSchool} } institute_slug institute { ${ownSchool} }
            }
          }
          other_info { dialogue_num { done to_be_evaluated } collection_num see_num has_unread has_applying_unread apply_num }
          accumulated_points { gaokaobaokao_2019 { ranking total_score } }
          recipient_info { interest_institute interest_major score ${help} detail }
          volunteer_info { setting { ${help} is_open contact } ${experience} }
        }
      }
    }
  `,
);

/** What a save holds: only what it changes. The service keeps the rest. */
export interface ProfileChanges {
  basic?: {
    role?: Side;
    kind?: 'gaokao';
    is_completed?: boolean;
    scenario?: { gaokao: { role: Side } };
    user_info?: {
      name?: string;
      phone?: string;
      qq?: string;
      local_students?: { province_key: string; province_name: string };
      high_school_slug?: string;
      other_high_school?: string;
      institute_slug?: string;
      major_key?: string;
      major_fake_name?: string;
      undergraduate_year?: number;
    };
  };
  recipient_info?: {
    score?: number;
    interest_institute?: string;
    interest_major?: string;
    field?: Help;
    detail?: string;
  };
  volunteer_info?: {
    setting?: { field?: Help; contact?: Contact[]; is_open?: boolean };
    experience?: Record<string, unknown>;
  };
}

/** Without an `id` the service makes a profile. */
export const updateProfile = change(
  'volunteer.new_or_update',
  gql<{ id?: string; data: ProfileChanges }>`
    mutation updateProfile($id: String, $data: InputVolunteerProfile!) {
      volunteer { new_or_update(id: $id, data: $data) { error_msg status sub_kind } }
    }
  `,
);

/** Makes the user a volunteer of a campaign. */
export const addLabel = change(
  'volunteer.add_participation_label',
  gql<{ label: string; kind: 'gaokao' }>`
    mutation addLabel($label: String!, $kind: String) {
      volunteer { add_participation_label(label: $label, kind: $kind) { error_msg status sub_kind } }
    }
  `,
);

/** What a card in a list shows of somebody. */
const card = gql`
  basic {
    id
    user_info {
      institute { ${school} } high_school { ${school} } major_fake_name name other_high_school undergraduate_year
    }
    user_profile { avatar_key }
  }
  other_info { collection_num see_num dialogue_num { to_be_evaluated done } }
`;

export type LibraryKind = 'volunteer' | 'experience';

export const searchLibrary = query(
  'volunteer.search.items',
  [VolunteerProfile],
  gql<{
    volunteer_or_experience: LibraryKind;
    role: 'volunteer';
    q: string;
    province_key: string;
    institute_province_key: string;
    offset: number;
    size: number;
  }>`
    query listQuery(
      $size: Int, $institute_province_key: String, $role: String, $volunteer_or_experience: String, $q: String,
      $offset: Int, $province_key: String
    ) {
      volunteer {
        search(
          size: $size, institute_province_key: $institute_province_key, role: $role,
          volunteer_or_experience: $volunteer_or_experience, q: $q, offset: $offset, province_key: $province_key
        ) { items { ${card} volunteer_info { setting { is_open } ${certification} } } }
      }
    }
  `,
);

/** The experiences that the user has bookmarked, or read. */
export const searchKept = query(
  'volunteer.get_profiles_by_collection_and_see.items',
  [VolunteerProfile],
  gql<{ kind: 'collection' | 'see'; offset: number; size: number }>`
    query searchCollectionOrSee($kind: String, $offset: Int, $size: Int) {
      volunteer { get_profiles_by_collection_and_see(kind: $kind, offset: $offset, size: $size) { items { ${card} } } }
    }
  `,
);

export const getVolunteer = query(
  'volunteer.get_profile_by_id',
  VolunteerProfile,
  gql<{ profile_id: string }>`
    query volunteerProfile($profile_id: String!) {
      volunteer {
        get_profile_by_id(profile_id: $profile_id) {
          basic {
            uuid id prohibition user_profile { avatar_key }
            user_info {
              name institute { ${school} } high_school { ${school} } other_high_school major_fake_name undergraduate_year
            }
          }
          volunteer_info { applying_status ${certification} setting { is_open contact ${help} } ${experience} }
          other_info { is_collected see_num collection_num dialogue_num { done to_be_evaluated } }
          evaluates {
            content score created evaluate_tag
            profile { basic { user_info { name } user_profile { avatar_key } } }
          }
        }
      }
    }
  `,
);

/** Bookmarks an experience, or counts a view of it. */
export const keepExperience = change(
  'volunteer.collection_and_see',
  gql<{ volunteer_profile_id: string; kind: 'collection' | 'see'; is_collect?: boolean }>`
    mutation collectExperience(
      $volunteer_profile_id: String!, $kind: String!, $volunteer_kind: String, $is_collect: Boolean
    ) {
      volunteer {
        collection_and_see(
          volunteer_profile_id: $volunteer_profile_id, kind: $kind, volunteer_kind: $volunteer_kind,
          is_collect: $is_collect
        ) { error_msg status sub_kind }
      }
    }
  `,
);

/** Majors by their Chinese names. */
export const searchMajors = query(
  'field_of_study.search_field_of_study_moe.items',
  value =>
    (Array.isArray(value) ? (value as { code: string; name: string }[]) : []).map(({ code, name }) => ({
      key: code,
      name,
    })),
  gql<{ q: string; offset: number; size: number }>`
    query getNewFos($size: Int, $offset: Int, $q: String) {
      field_of_study { search_field_of_study_moe(size: $size, offset: $offset, q: $q) { items { code name } } }
    }
  `,
);
