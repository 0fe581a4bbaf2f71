/*
 * Fetches the user's assessments with one GraphQL query and wraps each item in a record whose
 * getters read dotted paths. Those paths follow the query's selection, so a getter for a new field
 * needs that field there too.
 */
import { gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { query } from '#/core/requests';

/** An assessment that the user has at least begun. */
export class AssessmentRecord extends RecordModel {
  get id() {
    return this.text('basic._id');
  }
  get kind() {
    return this.text('basic.kind');
  }
  get modified() {
    return this.text('basic.modified');
  }
  get isCompleted() {
    return this.flag('basic.is_completed');
  }
  get hasAbilities() {
    return this.flag('ability.is_completed');
  }
}

export const listAssessments = query(
  'ceping.list_new.items',
  [AssessmentRecord],
  gql`query getCepingList {
    ceping { list_new { items { basic { _id kind modified is_completed } ability { is_completed } } } }
  }`,
);
