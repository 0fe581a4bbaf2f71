import { type Raw, RecordModel } from '#/core/records';

const isRecord = (value: unknown): value is Raw => typeof value === 'object' && value !== null;

function fill(answer: Raw, known: Raw): Raw {
  const filled = { ...known };
  for (const [key, value] of Object.entries(answer)) {
    const before = known[key];
    filled[key] = isRecord(value) && isRecord(before) ? fill(value, before) : (value ?? before);
  }
  return filled;
}

const bookmarksOf = (kind: string) => `profile.num_bookmark_${kind}.page_info.count`;

/** How much a user has written, keeps and follows: counts from all over one answer. */
export class ActionSummary extends RecordModel {
  /** With the known counts where this answer has none. */
  over(known: ActionSummary) {
    return new ActionSummary(fill(this.dict, known.dict));
  }

  get create_thread() {
    return this.number('profile.action_summary.create_thread');
  }
  get num_create_answer() {
    return this.number('qa.my_created_reply.page_info.count');
  }
  get num_create_dianping() {
    return this.number('dianping.list.page_info.count');
  }
  get num_create_opportunities() {
    return this.number('opportunity.my_created_opportunity.page_info.count');
  }

  get num_bookmark_answer() {
    return this.bookmarks('answer');
  }
  get num_bookmark_topic() {
    return this.bookmarks('topic');
  }
  get num_bookmark_opportunity() {
    return this.number('userAction.bookmark_doc.page_info.count');
  }
  get num_bookmark_program() {
    return this.bookmarks('program');
  }
  get num_bookmark_news() {
    return this.bookmarks('news');
  }

  get num_bookmark_tag() {
    return this.bookmarks('tag');
  }
  get num_bookmark_question() {
    return this.bookmarks('question');
  }
  get num_followed_users() {
    return this.number('profile.action_summary.num_followed_users');
  }
  get num_followers() {
    return this.number('profile.action_summary.num_followers');
  }

  /** The opportunities that others see on the user's page. */
  get opportunitiesForOthers() {
    return this.number('profile.action_summary.num_create_opportunities');
  }
  /** What the page of a user calls bookmarks: 0 unless all of their counts are there. */
  get numMarks() {
    return this.sum(['answer', 'topic', 'opportunity', 'program'].map(bookmarksOf));
  }
  get numFollows() {
    return this.sum([...['tag', 'question'].map(bookmarksOf), 'profile.action_summary.num_followed_users']);
  }

  private sum(paths: string[]) {
    return paths.reduce((sum, path) => sum + this.number(path, Number.NaN), 0) || 0;
  }
  private bookmarks(kind: string) {
    return this.number(bookmarksOf(kind));
  }
}
