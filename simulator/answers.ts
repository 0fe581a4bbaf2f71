/*
 * Walks a GraphQL document and builds its answer field by field. With a service the walk starts at
 * the tree of samples, calls those that are functions, cuts lists to the page asked for and
 * gathers errors; without one it only copies the selected fields out of given data. Control
 * alternates: value hands a record to record, which calls field for each key, which comes back to
 * value with the merged selections below it.
 */
import { type FieldNode, GraphQLError, type SelectionSetNode } from 'graphql';
import { argumentsOf, type Operation, readDocument, readVariables, selectedFields } from './documents';
import { records } from './records';
import { success } from './samples';
import type { Service } from './service';

type Values = Record<string, unknown>;

/** Answers a document from the samples, as the service would. */
export function execute(text: string, variables: Values, service: Service): { data?: unknown; errors?: object[] } {
  try {
    const walk = new Walk(text, variables, service);
    const data = walk.over(samples());
    return walk.errors.length ? { data, errors: walk.errors } : { data };
  } catch (error) {
    // What the constructor throws, for an unsound document or a wrong variable, ends up here, so
    // the answer then has no data.
    return { errors: [{ message: (error as Error).message }] };
  }
}

/** What a document selects of data that somebody gives, by the names of the answer or of the fields. */
export const select = (text: string, variables: Values, data: unknown) => new Walk(text, variables).over(data);

class Walk {
  readonly errors: object[] = [];
  private readonly operation: Operation;
  private readonly variables: Values;

  constructor(
    text: string,
    variables: Values,
    private readonly service?: Service,
  ) {
    this.operation = readDocument(text);
    this.variables = readVariables(this.operation, variables);
  }

  over(data: unknown): unknown {
    return this.value([this.operation.node.selectionSet], data, []);
  }

  private value(selections: SelectionSetNode[], value: unknown, path: string[]): unknown {
    if (value == null) return null;
    // The path gets no index, so the items of a list share the path of their field.
    if (Array.isArray(value)) return value.map(one => this.value(selections, one, path));
    const isRecord = typeof value === 'object';
    if (isRecord && selections.length) return this.record(selections, value as Values, path);
    // Only sample answers are this strict; given data passes a record without a selection on
    // whole.
    if (this.service && isRecord) throw new GraphQLError(`Field "${path.join('.')}" needs a selection of subfields`);
    if (this.service && selections.length) throw new GraphQLError(`Field "${path.join('.')}" has no subfields`);
    return value;
  }

  private record(selections: SelectionSetNode[], source: Values, path: string[]): Values {
    const fields = selectedFields(this.operation, this.variables, selections, source.__typename);
    return Object.fromEntries([...fields].map(([key, nodes]) => [key, this.field(key, nodes, source, path)]));
  }

  private field(key: string, nodes: FieldNode[], source: Values, parents: string[]): unknown {
    const name = nodes[0]!.name.value;
    const path = [...parents, name];
    const selections = nodes.flatMap(node => node.selectionSet ?? []);
    // Given data may be keyed by alias or by field name; the alias is tried first, and null there
    // falls back to the name.
    if (!this.service) return this.value(selections, source[key] ?? source[name], path);
    if (name === '__typename') return source.__typename ?? 'Record';
    try {
      return this.value(selections, this.sample(nodes[0]!, selections, source, path), path);
    } catch (error) {
      // The error stays with its field, which becomes null, while its siblings are still answered.
      this.errors.push({ message: (error as Error).message, path });
      return null;
    }
  }

  private sample(node: FieldNode, selections: SelectionSetNode[], source: Values, path: string[]): unknown {
    const name = node.name.value;
    const args = argumentsOf(node, this.variables);
    // A sample under '*' answers for names its record doesn't list.
    let value = name in source ? source[name] : source['*'];
    if (typeof value === 'function') value = value(args, this.service);

    if (selections.length && path.length <= 2) {
      const changes = this.operation.node.operation === 'mutation';
      // A missing record becomes an empty one at the first level, and in a mutation at the second
      // too. So an unknown query a { b { c } } answers b with null, where a mutation goes on to c.
      if (value === undefined && (changes || path.length === 1)) value = {};
      // The sample's own values win over those of success.
      if (changes && value && !Array.isArray(value)) value = { ...success, ...value };
    }
    if (value === undefined && !(name in source || '*' in source)) this.service!.warn(path.join('.'));
    return page(this.asksForPage(selections) && isPlainList(value) ? { items: value } : value, args);
  }

  private asksForPage(selections: SelectionSetNode[]) {
    // Without a typename the fragments of each type count here.
    const fields = selectedFields(this.operation, this.variables, selections, undefined);
    return [...fields.values()].some(([field]) => /^(items|page_info)$/.test(field!.name.value));
  }
}

/** A list, but not one whose records have items of their own. */
const isPlainList = (value: unknown) =>
  Array.isArray(value) && !value.some(one => typeof one === 'object' && one !== null && 'items' in one);

/** The part of a list that the arguments ask for. */
function page(value: unknown, args: Values): unknown {
  if (Array.isArray(value)) {
    const start = Number(args.offset ?? 0);
    const size = args.size ?? args.num;
    // An offset of 20 and a size of 10 give items 20 to 29; without a size the rest of the list
    // follows.
    return value.slice(start, size == null ? undefined : start + Number(size));
  }
  const items = (value as { items?: unknown } | null | undefined)?.items;
  if (!Array.isArray(items)) return value;
  // The count is taken before the cut. A page_info in the sample replaces this one, and the cut
  // items come last so that they replace the full list.
  return { page_info: { count: items.length }, ...(value as Values), items: page(items, args) };
}

/** The samples by field path, as one record. */
let tree: Values | undefined;
function samples(): Values {
  if (tree) return tree;
  tree = {};
  for (const [path, sample] of Object.entries(records)) {
    const names = path.split('.');
    const last = names.pop()!;
    // A sample at a.b is set on the record at a, so a path must come before the longer ones that
    // start with it, or it would replace them.
    const parent = names.reduce((node, name) => {
      node[name] ??= {};
      return node[name] as Values;
    }, tree);
    parent[last] = sample;
  }
  return tree;
}
