/*
 * Asks for the user agreement and the disclaimer in one request. The record gives both as text,
 * `disclaimer_info` from the field `disclaimer`.
 */
import { gql } from '#/core/documents';
import { RecordModel } from '#/core/records';
import { query } from '#/core/requests';

class Agreement extends RecordModel {
  get user_agreement() {
    return this.text('user_agreement');
  }
  get disclaimer_info() {
    return this.text('disclaimer');
  }
}

export const getAgreement = query(
  'dynamic_config.get_app_agreement',
  Agreement,
  gql`query get_user_agreement { dynamic_config { get_app_agreement { user_agreement disclaimer } } }`,
);
