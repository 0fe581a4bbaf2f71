import { type Document, gql } from '#/core/documents';
import { logFailure } from '#/core/failures';
import { change, query } from '#/core/requests';
import type { Help } from '../models';
import { help, school } from '../queries';
import { Dialogue, type DialogueState, Message } from './Dialogue';

const examinee = gql`user_profile { avatar_key } user_info { name local_students { province_name } }`;
const volunteer = gql`id user_profile { avatar_key } user_info { name major_fake_name institute { ${school} } }`;
const speech = gql`id content created from_uuid`;

/** One dialogue, or nothing. */
const first = (items: unknown) => {
  const [one] = Array.isArray(items) ? items : [];
  return one ? new Dialogue(one) : null;
};

type Page = { state: string; offset: number; size: number };

/** Asks for so much of one dialogue, or of those in some states. */
const search = <V extends { id: string } | Page>(selection: Document<void>) => gql<V>`
  query getDialogues($id: String, $state: String, $offset: Int, $size: Int) {
    volunteer { get_dialogues(id: $id, state: $state, offset: $offset, size: $size) { items { ${selection} } } }
  }
`;

export const getDialogues = query(
  'volunteer.get_dialogues.items',
  [Dialogue],
  search<Page>(gql`
    id state unread_num recipient_info { score }
    recipient_profile { basic { ${examinee} } } volunteer_profile { basic { ${volunteer} } }
  `),
);

/** With the last messages. */
export const getConversations = query(
  'volunteer.get_dialogues.items',
  [Dialogue],
  gql<Page>`
    query getDialogues($id: String, $state: String, $offset: Int, $size: Int!) {
      volunteer {
        get_dialogues(id: $id, state: $state, offset: $offset, size: $size) {
          items {
            id state unread_num communications(size: $size) { content }
            recipient_profile { basic { ${examinee} } } volunteer_profile { basic { ${volunteer} } }
          }
        }
      }
    }
  `,
);

/** With all that the examinee has told, and how the volunteer answers. */
export const getDialogue = query(
  'volunteer.get_dialogues.items',
  first,
  search<{ id: string }>(gql`
    id state recipient_info { detail ${help} interest_institute interest_major score }
    recipient_profile { basic { prohibition ${examinee} } }
    volunteer_profile { basic { ${volunteer} } volunteer_info { setting { contact ${help} } } }
  `),
);

export const getEvaluation = query(
  'volunteer.get_dialogues.items',
  first,
  search<{ id: string }>(gql`
    evaluate_content evaluate_score evaluate_tag recipient_info { score }
    recipient_profile { basic { ${examinee} } } volunteer_profile { basic { ${volunteer} } }
  `),
);

const speaker = gql`basic { uuid prohibition user_profile { avatar_key } user_info { name } }`;

/** A dialogue for its chat, with all messages, the newest first. */
export const getChat = query(
  'volunteer',
  value => {
    const { get_dialogues, get_communications } = value as Record<string, { items?: Record<string, unknown>[] } | null>;
    const dialogue = first(get_dialogues?.items);
    return dialogue && { dialogue, messages: (get_communications?.items ?? []).map(one => new Message(one)) };
  },
  gql<{ dialogue_id: string }>`
    query getDialogues($dialogue_id: String!, $state: String, $offset: Int, $size: Int) {
      volunteer {
        get_communications(dialogue_id: $dialogue_id, offset: $offset, size: $size) { items { ${speech} } }
        get_dialogues(id: $dialogue_id, state: $state, offset: $offset, size: $size) {
          items { id state state_modified recipient_profile { ${speaker} } volunteer_profile { ${speaker} } }
        }
      }
    }
  `,
);

export const getMessages = query(
  'volunteer.get_communications.items',
  [Message],
  gql<{ dialogue_id: string }>`
    query getCommunications($dialogue_id: String!, $offset: Int, $size: Int) {
      volunteer { get_communications(dialogue_id: $dialogue_id, offset: $offset, size: $size) { items { ${speech} } } }
    }
  `,
);

/** Whether there are newer messages, and the state of the dialogue as far as the service tells it. */
export const getNews = query(
  'volunteer',
  value => {
    const { get_dialogues, get_communications_update } = (value ?? {}) as {
      get_dialogues?: { items?: { state?: DialogueState }[] };
      get_communications_update?: { update?: boolean };
    };
    return { state: get_dialogues?.items?.[0]?.state, hasNews: get_communications_update?.update === true };
  },
  gql<{ contrast_time: string; dialogue_id: string }>`
    query getCommunicationsUpdate($contrast_time: String!, $dialogue_id: String!) {
      volunteer {
        get_dialogues(id: $dialogue_id) { items { state } }
        get_communications_update(contrast_time: $contrast_time, dialogue_id: $dialogue_id) { update }
      }
    }
  `,
);

/** Whether somebody may still write. */
export const getStanding = query(
  'volunteer.get_dialogues.items',
  first,
  search<{ id: string }>(gql`
    state recipient_profile { basic { prohibition } } volunteer_profile { basic { prohibition } }
  `),
);

export const createDialogue = change(
  'volunteer.create_dialogue',
  gql<{
    volunteer_uuid: string;
    recipient_info: {
      detail: string;
      field: Help;
      interest_institute: string;
      interest_major: string;
      score: number;
    };
  }>`
    mutation ($volunteer_uuid: String!, $recipient_info: InputVolunteerProfileRecipientInfo!) {
      volunteer {
        create_dialogue(volunteer_uuid: $volunteer_uuid, recipient_info: $recipient_info) { error_msg status sub_kind }
      }
    }
  `,
);

export const setDialogueState = change(
  'volunteer.set_dialogue_state',
  gql<{ dialogue_id: string; state: DialogueState }>`
    mutation setDialogueState($dialogue_id: String!, $state: String!) {
      volunteer { set_dialogue_state(dialogue_id: $dialogue_id, state: $state) { error_msg status sub_kind } }
    }
  `,
);

export const setEvaluate = change(
  'volunteer.set_dialogue_evaluate',
  gql<{ dialogue_id: string; evaluate_content: string; evaluate_score: number; evaluate_tag: string[] }>`
    mutation setEvaluate(
      $dialogue_id: String!, $evaluate_content: String!, $evaluate_score: Int!, $evaluate_tag: [String]
    ) {
      volunteer {
        set_dialogue_evaluate(
          dialogue_id: $dialogue_id, evaluate_content: $evaluate_content, evaluate_score: $evaluate_score,
          evaluate_tag: $evaluate_tag
        ) { error_msg status sub_kind }
      }
    }
  `,
);

export const sendMessage = change(
  'volunteer.send_communication',
  gql<{ dialogue_id: string; content: string }>`
    mutation sendMessage($dialogue_id: String!, $content: String!) {
      volunteer { send_communication(dialogue_id: $dialogue_id, content: $content) { status error_msg sub_kind } }
    }
  `,
);

const readCommunication = change(
  'volunteer.read_communication',
  gql<{ dialogue_id: string }>`
    mutation readCommunication($dialogue_id: String!) {
      volunteer { read_communication(dialogue_id: $dialogue_id) { status } }
    }
  `,
);

/** Nothing of the dialogue is new to the user any more. */
export const markRead = (dialogue_id: string) =>
  readCommunication({ dialogue_id }).catch(error => logFailure('Dialogue not marked read', error));
