import { systemName } from '#/core/platform';
import { post } from '#/core/requests';
import type { PostIds } from './Thread';

const send = post<Record<string, string>>('/api/feedback/');

/** `issue_type` says under what the service files it. */
const sendFeedback = (issue_type: string, description?: string, more?: Record<string, string>) =>
  send({ issue_type, platform: systemName, ...(description !== undefined && { description }), ...more });

export const generalFeedback = (description?: string) => sendFeedback('other', description);

/** Something is missing in one part of a programme's page. */
export const feedbackProgram = (program_id: string, module: string, tags: string[], description = '') => {
  const lines = [`module: ${module}`, `tags: ${tags.join(',')}`, `description: ${description}`];
  return sendFeedback('missing_program', `${lines.join(`\n${' '.repeat(8)}`)}\n${' '.repeat(4)}`, { program_id });
};

/** A pupil's school that no search finds. */
export const missingHighSchoolFeedback = (name: string) => sendFeedback('feedback_no_highschool', name);

/** Reports a post; the review of a school goes by `comment_id`. */
export const complaintsFeedback = (
  reason: string,
  ids: PostIds,
  description: string,
  thread_kind: 'thread' | 'dianping',
) => sendFeedback(reason, description, { tag: 'is_tipoff', thread_kind, ...ids });
