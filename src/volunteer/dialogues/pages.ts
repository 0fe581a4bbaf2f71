import type { Destination } from '#/app/routes';
import type { Side } from '../Side';

/** Where each side reads more of a dialogue. */
export const pagesOf = {
  recipient: {
    chat: id => ({ routeName: 'c2c_gk_student_communications', params: { id } }),
    detail: id => ({ routeName: 'c2c_gk_student_qa_detail', params: { id } }),
    evaluation: id => ({ routeName: 'c2c_gk_student_show_comment', params: { id } }),
  },
  volunteer: {
    chat: id => ({ routeName: 'c2c_gk_volunteer_communications', params: { id } }),
    detail: id => ({ routeName: 'c2c_gk_volunteer_qa_detail', params: { id } }),
    evaluation: id => ({ routeName: 'c2c_gk_volunteer_show_comment', params: { id } }),
  },
} satisfies Record<Side, Record<'chat' | 'detail' | 'evaluation', (id: string) => Destination>>;

/** How far a dialogue is: a change on one screen shows on all others, by `useShared`. */
export const stateKey = (id: string) => `dialogue/${id}` as const;
