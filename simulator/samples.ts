import type { Service } from './service';

/**
 * What a record file gives, by field path (`offer.search`) or by address (`/api/follow/`): a value, or a function of the
 * field's arguments. Nested fields may be functions too. Whole lists are given: the service cuts them to the page asked
 * for, and puts them under `items` beside `page_info` where a document reads them there. The entry `*` stands for all
 * fields that a record doesn't name. A change that gives nothing has succeeded.
 */
export type Samples = Record<string, Sample>;
export type Sample = Resolver | SampleRecord | readonly unknown[] | object | Scalar;
export type SampleRecord = { [field: string]: Sample };
export type Resolver = (args: Arguments, service: Service) => Sample | void;
type Scalar = string | number | boolean | null | undefined;
// biome-ignore lint/suspicious/noExplicitAny: the client's documents decide what comes
export type Arguments = Record<string, any>;

/** Whether a search finds one of these texts. An empty one finds everything. */
export const finds = (q: string | null | undefined, texts: (string | null | undefined)[]) =>
  !q || texts.some(text => text?.toLowerCase().includes(q.toLowerCase()));

/** The values of an argument that comes as a list or as a text with commas. */
export const valuesOf = (given: unknown): string[] =>
  [given]
    .flat()
    .flatMap(one => String(one ?? '').split(','))
    .filter(Boolean);

export const success = { status: 'ok', error_msg: '', sub_kind: '' };

/** What a change answers that the service refuses. */
export const refusal = (error_msg: string, sub_kind = '') => ({ status: 'error', error_msg, sub_kind });
