import { RecordModel } from '#/core/records';

/** A thread of the community that says how an institute admits students. */
export class InstituteZhaoshengInfo extends RecordModel {
  get id() {
    return this.text('id');
  }
  get title() {
    return this.text('title');
  }
  get excerpt() {
    return this.text('content.excerpt').replaceAll('\n', '').replaceAll('[pic]', ' ');
  }
  /** HTML. */
  get body() {
    return this.text('content.body');
  }
}
