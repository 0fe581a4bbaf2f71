import type { Destination } from '#/app/routes';
import { type Document, gql } from '#/core/documents';
import { ApiClient, post, query, tell } from '#/core/requests';
import { I18n } from '#/i18n/I18n';
import { addOnce, type Known, sameWords } from './addOnce';
import { Message } from './Message';
import { person } from './selections';

/** Absent when the answer lacks the number. */
export const loadUnreadNum = query(
  'message.num_unread',
  (count: unknown) => {
    const number = Number.parseInt(String(count), 10);
    return Number.isNaN(number) ? undefined : number;
  },
  gql`query getUnreadNum { message { num_unread } }`,
);

const followRemind = gql`
  follow_remind {
    action content is_deleted source_id title
    program { id basic { name } }
    thread {
      id
      content { excerpt }
      dianping { institute_slug institute { slug kind wikipedia { localized_name { cn en } } } }
      tag { tags { display_name key } }
      title
    }
    kase { id title }
    user_info { ${person} }
  }
`;

const qaActivity = gql`
  qa_activity {
    action is_deleted is_author num_unread reply_id thread_id thread_title user
    program { id }
    thread {
      id
      tag { tags { dimension display_name key kind short_name } }
      replies { id content { excerpt } comments { content { excerpt } } }
      title
      content { excerpt }
      dianping { institute_slug institute { wikipedia { localized_name { cn en } } kind } rating }
      comments { id content { excerpt } }
    }
  }
`;

const system = gql`
  system {
    action is_deleted content degree deadline kind operating { type_key type_value } program { id } program_id title
  }
`;

type Rows = { offset: number; size: number; user?: string; descending?: boolean; sort_by?: string };

const search = (data: Document<void>) =>
  query(
    'message.search_messages.items',
    [Message],
    gql<Rows>`
      query searchMessages($offset: Int, $size: Int, $user: String, $descending: Boolean, $sort_by: String) {
        message {
          search_messages(offset: $offset, size: $size, user: $user, descending: $descending, sort_by: $sort_by) {
            items {
              action content created ${data}
              from_user from_user_info { ${person} }
              id num_messages num_unread_messages read
              to_user to_user_info { ${person} }
              with_user with_user_info { ${person} }
            }
          }
        }
      }
    `,
  );

const searches = {
  all: search(gql`data { ${followRemind} ${qaActivity} ${system} }`),
  follow_others: search(gql`data { ${followRemind} }`),
  receive_remind: search(gql`data { ${qaActivity} }`),
  notice: search(gql`data { ${system} }`),
  conversation: search(gql``),
};

/** What the message centre can show alone. */
export type MessageType = keyof typeof searches;

/** The rows of the message centre. */
export const searchMessages = ({ type, ...page }: { type: MessageType; offset: number; size: number }) =>
  searches[type]({ ...page, sort_by: type === 'all' ? undefined : type });

/** What two users have written to each other, the newest first. */
export const searchConversation = (page: { user: string; offset: number; size: number }) =>
  searches.conversation({ ...page, sort_by: 'conversation', descending: true });

/** Marks all messages of a type as read. */
export const markMessageByAction = tell(
  'message.mark_message_by_action',
  gql<{ kind: MessageType }>`
    mutation markMessageByAction($kind: String!) { message { mark_message_by_action(kind: $kind) { status } } }
  `,
);

const relayed = <V extends Record<string, string>>(path: string) => post<V>(path, ApiClient.goPost);

export const readMessage = relayed<{ id: string }>('/messaging/system_read');
export const readConversations = relayed<{ from_user: string; to_user: string }>('/messaging/conversation_read');
export const deleteMessage = relayed<{ message_id: string }>('/messaging/delete');
export const deleteConversation = relayed<{ with_user: string }>('/messaging/conversation/delete');
const send = relayed<{ to_user: string; content: string }>('/messaging/send');

/** `known`: what the two had written before. */
export const sendMessage = (message: { to_user: string; content: string }, known?: Known) =>
  addOnce(
    message,
    send,
    async () =>
      (await searchConversation({ user: message.to_user, offset: 0, size: 20 })).filter(
        ({ toUser, content }) => toUser === message.to_user && sameWords(content, message.content),
      ),
    I18n.t.my_message,
    { known, isLine: true },
  );

/** Where notices of the peer-volunteer programme lead, by their kind: volunteers and pupils have pages of their own. */
export const volunteerNotices = {
  volunteer_dialog_apply: (_: unknown, isVolunteer: boolean): Destination => ({
    routeName: isVolunteer ? 'c2c_gk_volunteer_application' : 'c2c_gk_student_application',
  }),
  volunteer_dialog_approve: (_: unknown, isVolunteer: boolean): Destination => ({
    routeName: isVolunteer ? 'c2c_gk_volunteer_qa' : 'c2c_gk_student_qa',
  }),
};
