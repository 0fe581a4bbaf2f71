import { Refusal } from '#/core/failures';
import { ApiClient, post } from '#/core/requests';

const create = post<{ kind: string }>('/ceping/create', ApiClient.goPost);

/** Begins a record on the service; its id. */
export async function createAssessment(kind: string): Promise<string> {
  const { id } = await create({ kind });
  if (!id) throw new Refusal('');
  return String(id);
}

/** Writes into the record, by dotted paths: `value` under one `key`, or a map of several. */
export const writeAssessment = post<{ id: string; key?: string; value: unknown }>('/ceping/set', (path, body) =>
  ApiClient.goPost(path, null, body),
);
