import { RecordModel } from '#/core/records';

export class News extends RecordModel {
  get id() {
    return this.text('id');
  }
  get title() {
    return this.text('title');
  }
  get excerpt() {
    return this.text('excerpt');
  }
  /** HTML, as it was found on the site that published it. */
  get content() {
    return this.text('content');
  }
  get source_name() {
    return this.text('source_name');
  }
  get published_time() {
    return this.text('published_time');
  }
  /** Addresses of pictures. */
  get thumbnails() {
    return this.texts('thumbnails');
  }
  /** The user keeps it among the bookmarks. */
  get collected() {
    return this.flag('collected');
  }
  get praise_points() {
    return this.number('praise_points');
  }
  get dislike_points() {
    return this.number('dislike_points');
  }
  /** What the user thinks of it: "like", "no_help" or "none". */
  get user_behavior() {
    return this.text('user_behavior', 'none');
  }
}
