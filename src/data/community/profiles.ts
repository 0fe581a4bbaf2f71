import { gql } from '#/core/documents';
import type { Raw } from '#/core/records';
import { change, query } from '#/core/requests';
import { ActionSummary } from './ActionSummary';
import { Profile } from './Profile';
import { person, schoolName } from './selections';

const school = gql`${schoolName} slug kind logo_url id info { gps { lat lon } } city city_data state state_en`;
const field = gql`key name { cn en }`;

export const getMeProfile = query(
  'profile.me',
  Profile,
  gql`
    query getMeProfile {
      profile {
        me {
          uuid _id bio gender major is_trial can_debug avatar_key email phone created
          account_user { name email permission_tags }
          permission_tags
          tags {
            degree
            field_of_study { ${field} category_2 }
            field_of_study_key
            institute { ${school} cover_url }
            institute_slug
          }
          institute { ${school} }
          major_info { ${field} }
          orientation_aim orientation_degree orientation_grade
        }
      }
    }
  `,
);

export const getOtherProfile = query(
  'profile.get_other',
  Profile,
  gql<{ uuid: string }>`
    query getOtherProfile($uuid: String!) {
      profile {
        get_other(uuid: $uuid) {
          is_followed_2 school uuid _id bio gender major is_trial can_debug avatar_key
          account_user { name }
          tags {
            degree
            field_of_study { ${field} category_2 }
            field_of_study_key
            institute { ${schoolName} slug logo_url id kind }
            institute_slug
          }
          institute { ${schoolName} slug id }
          major_info { ${field} }
        }
      }
    }
  `,
);

/** Those who follow a user. */
export const getMyFollower = query(
  'profile.who_follow_me.items',
  [Profile],
  gql<{ uuid: string; offset: number; size: number }>`
    query WhoFollowMe($uuid: String, $offset: Int, $size: Int) {
      profile {
        who_follow_me(uuid: $uuid, size: $size, offset: $offset) { items { ${person} bio institute { ${schoolName} } } }
      }
    }
  `,
);

const count = gql`{ page_info { count } }`;

/** Absent when the service has no summary of the user. */
export const getActionSummary = query(
  'profile.action_summary',
  (summary: unknown, data: Raw) => (summary ? new ActionSummary(data) : undefined),
  gql<{ uuid: string }>`
    query getActionSummary($uuid: String!) {
      userAction { bookmark_doc(user_id: $uuid, doc_type: "opportunity", size: 1) ${count} }
      opportunity { my_created_opportunity(uuid: $uuid, size: 1) ${count} }
      profile {
        action_summary(uuid: $uuid) {
          create_response create_thread like_response like_thread num_all_liked num_create_opportunities
          num_followed_opportunities num_followed_programs num_followed_smqs num_followed_users num_followers
        }
        num_bookmark_answer: bookmark(uuid: $uuid, kind: "answer", size: 1) ${count}
        num_bookmark_opportunity: bookmark(uuid: $uuid, kind: "opportunity", size: 1) ${count}
        num_bookmark_program: bookmark(uuid: $uuid, kind: "program", size: 1) ${count}
        num_bookmark_question: bookmark(uuid: $uuid, kind: "question", size: 1) ${count}
        num_bookmark_tag: bookmark(uuid: $uuid, kind: "tag", size: 1) ${count}
        num_bookmark_topic: bookmark(uuid: $uuid, kind: "topic", size: 1) ${count}
        num_bookmark_news: bookmark(uuid: $uuid, kind: "news", size: 1) ${count}
      }
      qa { my_created_reply(uuid: $uuid, size: 0) ${count} }
      dianping {
        list(
          size: 0, offset: 0, order_by: "likes", show_none_dianping: true, show_created_dianping: true, user_id: $uuid
        ) ${count}
      }
    }
  `,
);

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
