import { type Document, hasData } from './documents';
import { Refusal } from './failures';
import { afterInteractions } from './interactions';
import { NavigationService } from './navigation';
import { markAnswer, type Raw, RecordModel } from './records';
import { NativeApi, NativeGateway } from './shell';

/** An answer with errors and without data. Where that is how the service says "there is none", it isn't a failure. */
class NoData extends Error {
  name = 'NoData';
}

/** For such requests: `getReport(id).catch(none)`. */
export function none(error: unknown): undefined {
  if (!(error instanceof NoData)) throw error;
}

/** The one road to the service: GraphQL, and the older form and JSON posts. */
export const ApiClient = {
  /**
   * Resolves with the answer's data. Partial data passes; errors without any are a failure, and so is an answer that a
   * gateway gives in place of the service.
   */
  async graphql({ text, name }: Document<unknown>, variables: object = {}): Promise<Raw> {
    const screenName = NavigationService.getTopRoute()?.routeName ?? 'Empty';
    const log = (detail: unknown) =>
      console.warn(
        [
          'Network Error',
          `UserInfo: ${detail instanceof Error ? detail.message : JSON.stringify(detail)}`,
          `OperationName: ${name}`,
          `Variables: ${JSON.stringify(variables, (key, value) => (key && typeof value !== 'object' ? '…' : value))}`,
        ].join('\n'),
      );
    let answer: Record<string, unknown>;
    try {
      answer = await NativeApi.goPostJSON({
        path: '/graphql',
        params: { query: text, variables: JSON.stringify(variables) },
        screenName,
      });
    } catch (error) {
      log(error);
      throw error;
    }
    const { data, errors } = answer;
    if (errors || !data) log(errors ?? answer);
    if (!data || (errors && !hasData(data))) throw new (errors ? NoData : Error)('The answer holds no data');
    if (__DEV__) markAnswer(data);
    return data as Raw;
  },

  async post(path: string, params: object): Promise<Raw> {
    const answer = await NativeGateway.post(path, params);
    await afterInteractions();
    return (answer ?? {}) as Raw;
  },

  /** Posts to a path that the service relays: a body goes as JSON, params as a form. */
  async goPost(path: string, params: object | null, body?: object): Promise<Raw> {
    const answer = await (body ? NativeGateway.relayJSON(path, body) : NativeGateway.relay(path, params ?? {}));
    await afterInteractions();
    return (answer ?? {}) as Raw;
  },
};

/** Turns what stands at a request's path into the caller's type: a model, a list of models, or any function. */
type ModelClass<T> = new (raw: Raw) => T;
type Reader = ModelClass<RecordModel> | [ModelClass<RecordModel>] | ((value: unknown, data: Raw) => unknown);
type Read<R> = R extends [ModelClass<infer T>]
  ? T[]
  : R extends ModelClass<infer T>
    ? T | null
    : R extends (value: never, data: never) => infer T
      ? T
      : never;

function read(reader: Reader, value: unknown, data: Raw): unknown {
  if (Array.isArray(reader)) {
    const [Model] = reader;
    return Array.isArray(value) ? value.filter(Boolean).map(one => new Model(one)) : [];
  }
  if (reader.prototype instanceof RecordModel)
    return value ? new (reader as ModelClass<RecordModel>)(value as Raw) : null;
  return (reader as (value: unknown, data: Raw) => unknown)(value, data);
}

const at = (data: unknown, path: string) =>
  path.split('.').reduce<unknown>((value, key) => (value as Raw | null | undefined)?.[key], data);

/** A typed function for one GraphQL query: `path` is where its answer stands, `reader` what becomes of it. */
export function query<V extends object | void, const R extends Reader>(path: string, reader: R, document: Document<V>) {
  const request = async (variables: V) => {
    const data = await ApiClient.graphql(document, variables ?? {});
    return read(reader, at(data, path), data) as Read<R>;
  };
  return Object.assign(request, { document });
}

/** For what never changes, such as the table of all majors: the first answer that holds something serves every later call. */
export function once<T>(request: () => Promise<T>): () => Promise<T> {
  let answer: Promise<T> | undefined;
  async function ask() {
    let table: T | undefined;
    try {
      table = await request();
      return table;
    } finally {
      if (!table || (Array.isArray(table) && !table.length)) answer = undefined;
    }
  }
  return () => {
    answer ??= ask();
    return answer;
  };
}

/** The same request, which always names every variable of its document: null stands for what the caller leaves out. */
export function withAllVariables<V extends object, T>(request: { (variables: V): Promise<T>; document: Document<V> }) {
  const names = [...request.document.text.matchAll(/\$(\w+):/g)].map(([, name]) => name!);
  const whole = (variables: V) =>
    Object.fromEntries(names.map(name => [name, variables[name as keyof V] ?? null])) as V;
  return Object.assign((variables: V) => request(whole(variables)), { document: request.document });
}

/**
 * A typed function for one GraphQL mutation. Where the answer carries `status`, only "ok" is success: anything else
 * rejects with the service's own words.
 */
export function change<V extends object | void, T = Raw>(
  path: string,
  document: Document<V>,
  reader: (value: Raw) => T = value => value as T,
) {
  const request = async (variables: V) => {
    const answer = at(await ApiClient.graphql(document, variables ?? {}), path) as Raw;
    if (answer === null || answer === undefined) throw new Error(`No answer to ${document.name || path}`);
    refuse(answer);
    return reader(answer);
  };
  return Object.assign(request, { document });
}

/** The same for an answer that nobody reads: it may hold anything, and only what names an error is a refusal. */
export function tell<V extends object | void>(path: string, document: Document<V>) {
  const judge = (answer: unknown, data: Raw) => {
    if (!data[path.split('.')[0]!]) throw new Error(`No answer to ${document.name || path}`);
    refuseErrors(answer);
  };
  return query(path, judge, document);
}

/** Rejects with the service's own words unless the answer is a success. */
export function refuse(answer: unknown) {
  const { status, error_msg, error, sub_kind } = (answer ?? {}) as Partial<Record<string, unknown>>;
  if ((status !== undefined && status !== 'ok') || error || error_msg) {
    const words = [error_msg, error].find(one => one && typeof one === 'string');
    throw new Refusal(String(words ?? ''), String(sub_kind ?? ''), String(status ?? ''));
  }
}

/** The same where `status` may tell something else, such as that a comment is published. */
export function refuseErrors(answer: unknown) {
  const { status, ...rest } = (answer ?? {}) as Raw;
  refuse(status === 'error' ? answer : rest);
  // A gateway answers so in place of the service, and doesn't know what has arrived.
  if (Number(status) >= 400) throw new Error(`Status ${status}`);
}

/** A typed function for one form post; an answer that names an error is a refusal. Some go through `ApiClient.goPost`. */
export function post<V extends object>(path: string, send: typeof ApiClient.post = ApiClient.post) {
  return async (params: V) => {
    const answer = await send(path, params);
    refuseErrors(answer);
    return answer;
  };
}
