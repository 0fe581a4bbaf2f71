import { ApiClient } from '#/core/requests';

interface AccountFields {
  gender?: string;
  name?: string;
  bio?: string;
  /** The key of a field of study. */
  major?: string;
}

/** Resolves with the answer: a non-empty `error` in it says that the name is taken. */
export const setAccount = (fields: AccountFields) => ApiClient.post('/api/account/save/', { ...fields });
