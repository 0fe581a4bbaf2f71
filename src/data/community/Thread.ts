import { plainText } from '#/core/plainText';
import { type Raw, RecordModel } from '#/core/records';
import { Institute } from '#/data/content/institute/Institute';
import { Profile } from './Profile';
import { Tag } from './Tag';

/** Names one post to the service: an answer with its thread's id, a comment with the ids of all that it stands under. */
export type PostIds = { thread_id?: string; reply_id?: string; comment_id?: string };

class Author extends RecordModel {
  get id() {
    return this.text('id');
  }
  get profile() {
    return this.part('profile', () => Profile);
  }
}

/** What a post says. `body` and `rendered` are HTML, the others plain text. */
class Content extends RecordModel {
  get body() {
    return this.text('body?');
  }
  get rendered() {
    return this.text('rendered');
  }
  get excerpt() {
    return this.text('excerpt') || plainText(this.text('rendered?')).slice(0, 100);
  }
  get full_excerpt() {
    return this.text('full_excerpt');
  }
  get first_paragraph() {
    return this.text('first_paragraph');
  }
  get first_image() {
    return this.text('first_image');
  }
  get image_list() {
    return this.texts('image_list?');
  }
}

export abstract class Post extends RecordModel {
  constructor(
    dict: Raw,
    protected readonly parent: PostIds = {},
  ) {
    super(dict);
  }

  abstract get idDict(): PostIds;

  get id() {
    return this.text('id');
  }
  get author() {
    return this.part('author', () => Author);
  }
  get content() {
    return this.part('content', () => Content);
  }
  get created() {
    return this.text('created');
  }
  get modified() {
    return this.text('modified');
  }
  get liked() {
    return this.flag('liked');
  }
  /** The user keeps it among the bookmarks. */
  get marked() {
    return this.flag('marked');
  }
  get num_like() {
    return this.number('num_like');
  }

  private get allComments() {
    return this.many('comments', () => Comment, this.idDict);
  }
  /** The one that a notice tells of, whatever it says. */
  get firstComment(): Comment | undefined {
    return this.allComments[0];
  }
  /** What users have written here, also without a text. */
  get userComments() {
    return this.allComments.filter(({ invitedUsers }) => !invitedUsers.length);
  }
  /** Those that say something to readers. */
  get comments() {
    return this.userComments.filter(({ content }) => content.body || content.excerpt);
  }
  /** Comments by which people were asked to answer. */
  get invitations() {
    return this.allComments.filter(comment => comment.invitedUsers.length);
  }
  get golden_comment() {
    return this.one('golden_comment', () => Comment, this.idDict);
  }
  get num_comments() {
    return this.number('num_comments');
  }
}

export class Comment extends Post {
  get idDict() {
    return { ...this.parent, comment_id: this.id };
  }
  get invitedUsers() {
    return this.many('flag?.invited_users', () => Profile);
  }
}

export class Answer extends Post {
  get idDict() {
    return { ...this.parent, reply_id: this.id };
  }
}

/** One tag as it stands on a thread. */
class TagRef extends RecordModel {
  get key() {
    return this.text('key');
  }
  get display_name() {
    return this.text('display_name');
  }
  get kind() {
    return this.text('kind');
  }
}

/** Tags that only sort threads. */
const silentTags = ['category:uncategorized', '_all_china_institute', 'qv:smq'];

class ThreadTag extends RecordModel {
  get tags() {
    return this.many('tags', () => TagRef);
  }
  get normalized() {
    return this.many('normalized', () => TagRef);
  }
  /** Those for readers. */
  get filteredTags() {
    return this.normalized.filter(
      ({ key, display_name, kind }) =>
        (key || display_name) && !silentTags.includes(key) && display_name !== '专题' && kind !== 'hidden',
    );
  }
  /** The tag that the thread introduces. */
  get tag_as_intro() {
    return this.one('tag_as_intro', () => Tag);
  }
}

/** Stars; 0 where the reviewer gave none. */
export class Rating extends RecordModel {
  get overall_rating() {
    return this.number('overall_rating');
  }
  /** Of the teaching. */
  get first_class_rating() {
    return this.number('first_class_rating');
  }
  /** Of what there is beside the lessons. */
  get second_class_rating() {
    return this.number('second_class_rating');
  }
  get campus_life_rating() {
    return this.number('campus_life_rating');
  }
}

/** What makes a thread the review of a school. */
class Review extends RecordModel {
  get institute() {
    return this.part('institute', () => Institute);
  }
  get institute_slug() {
    return this.text('institute_slug');
  }
  /** Of a high school that the service doesn't know. */
  get other_highschool_name() {
    return this.text('other_highschool_name');
  }
  get reviewer() {
    return this.text('reviewer');
  }
  get browse_number() {
    return this.number('browse_number');
  }
  get rating_v2() {
    return this.part('rating_v2', () => Rating);
  }
}

/** A discussion: a question with its answers, an article, or the review of a school. */
export class Thread extends Post {
  get idDict() {
    return { thread_id: this.id };
  }
  get title() {
    return this.text('title').trim();
  }
  get replies() {
    return this.many('replies?', () => Answer, this.idDict);
  }
  get num_replies() {
    return this.number('num_replies');
  }
  get tag() {
    return this.part('tag', () => ThreadTag);
  }
  /** It is an article. */
  get isNotQuestion() {
    return this.tag.normalized.some(tag => tag.key === '_not_a_question');
  }
  get isShowcase() {
    return this.flag('flag.showcase');
  }
  /** It is about studying abroad. */
  get is_liuxue() {
    return this.flag('is_liuxue');
  }
  get relevant_threads() {
    return this.many('relevant_threads.items', () => Thread);
  }
  get dianping() {
    return this.part('dianping', () => Review);
  }
}
