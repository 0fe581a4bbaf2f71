/*
 * Parses and checks a GraphQL document without knowing the service's types, and resolves its
 * variables, arguments and selections. readDocument gives the operation with its fragments;
 * readVariables then turns the given values into those that selectedFields and argumentsOf need.
 * The two rely on the checks made before: spreads name known fragments and run in no circle, so
 * the recursion ends.
 */
import {
  type FieldNode,
  type FragmentDefinitionNode,
  GraphQLError,
  GraphQLObjectType,
  GraphQLSchema,
  GraphQLString,
  Kind,
  KnownFragmentNamesRule,
  LoneAnonymousOperationRule,
  NoFragmentCyclesRule,
  NoUndefinedVariablesRule,
  NoUnusedFragmentsRule,
  NoUnusedVariablesRule,
  type OperationDefinitionNode,
  OverlappingFieldsCanBeMergedRule,
  parse,
  type SelectionSetNode,
  type TypeNode,
  UniqueArgumentNamesRule,
  UniqueFragmentNamesRule,
  UniqueVariableNamesRule,
  validate,
  valueFromASTUntyped,
} from 'graphql';

type Values = Record<string, unknown>;

export interface Operation {
  node: OperationDefinitionNode;
  fragments: Map<string, FragmentDefinitionNode>;
}

/** The rules of GraphQL that hold whatever the types are. */
const rules = [
  KnownFragmentNamesRule,
  LoneAnonymousOperationRule,
  NoFragmentCyclesRule,
  NoUndefinedVariablesRule,
  NoUnusedFragmentsRule,
  NoUnusedVariablesRule,
  OverlappingFieldsCanBeMergedRule,
  UniqueArgumentNamesRule,
  UniqueFragmentNamesRule,
  UniqueVariableNamesRule,
];
/**
 * The validator demands a schema, but the rules above don't ask whether a field exists, so one
 * dummy field is enough.
 */
const schema = new GraphQLSchema({
  query: new GraphQLObjectType({ name: 'Query', fields: { any: { type: GraphQLString } } }),
});

/**
 * Keyed by the full text. A document that throws is not kept, so it is parsed and throws again the
 * next time.
 */
const read = new Map<string, Operation>();

/** Reads a document of one operation; throws when it is not sound. */
export function readDocument(text: string): Operation {
  let operation = read.get(text);
  if (!operation) {
    const document = parse(text);
    // Where several operations have names, the first is taken.
    const node = document.definitions.find(one => one.kind === Kind.OPERATION_DEFINITION);
    if (!node) throw new GraphQLError('The document holds no operation');
    const [error] = validate(schema, document, rules);
    if (error) throw error;
    const fragments = document.definitions.filter(one => one.kind === Kind.FRAGMENT_DEFINITION);
    operation = { node, fragments: new Map(fragments.map(one => [one.name.value, one])) };
    read.set(text, operation);
  }
  return operation;
}

const scalars: Record<string, (value: unknown) => boolean> = {
  Int: Number.isInteger,
  Float: value => typeof value === 'number',
  String: value => typeof value === 'string',
  Boolean: value => typeof value === 'boolean',
  ID: value => typeof value === 'string' || Number.isInteger(value),
};

/**
 * Null passes unless the type forbids it, and a single value passes as a list of one, as GraphQL
 * allows. For [Int!], 3 and [1, 2] fit but [1, null] does not. Names outside the scalars, such as
 * enums and inputs, accept whatever they get.
 */
function fits(type: TypeNode, value: unknown): boolean {
  if (type.kind === Kind.NON_NULL_TYPE) return value != null && fits(type.type, value);
  if (value == null) return true;
  if (type.kind === Kind.LIST_TYPE) return [value].flat().every(one => fits(type.type, one));
  return scalars[type.name.value]?.(value) ?? true;
}

/** The operation's variables with their defaults; throws when one is missing, of another type or not declared. */
export function readVariables({ node }: Operation, given: Values): Values {
  const entries = (node.variableDefinitions ?? []).map(({ variable, type, defaultValue }) => {
    const name = variable.name.value;
    // Only an absent value takes the default; an explicit null stays null.
    const value = given[name] === undefined && defaultValue ? valueFromASTUntyped(defaultValue) : given[name];
    if (!fits(type, value)) {
      const wanted = text(type);
      throw new GraphQLError(`Variable "$${name}" of type "${wanted}" got ${JSON.stringify(value) ?? 'no value'}`);
    }
    return [name, value] as const;
  });
  const stray = Object.keys(given).find(name => !entries.some(([declared]) => declared === name));
  if (stray) throw new GraphQLError(`Variable "$${stray}" is not declared`);
  // An optional variable without a value is left out, so an argument that uses it is absent too.
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined));
}

function text(type: TypeNode): string {
  if (type.kind === Kind.NON_NULL_TYPE) return `${text(type.type)}!`;
  return type.kind === Kind.LIST_TYPE ? `[${text(type.type)}]` : type.name.value;
}

/** The fields that selections ask of one record, by the name under which they are answered. */
export function selectedFields(
  operation: Operation,
  variables: Values,
  selections: SelectionSetNode[],
  typename: unknown,
  found = new Map<string, FieldNode[]>(),
): Map<string, FieldNode[]> {
  for (const node of selections.flatMap(one => one.selections)) {
    // A field stays only if its directives agree: skip must be false and include true.
    const wanted = (node.directives ?? []).every(directive => {
      const condition = argumentsOf(directive, variables).if;
      return directive.name.value === 'skip' ? !condition : condition;
    });
    if (!wanted) continue;
    if (node.kind === Kind.FIELD) {
      const key = (node.alias ?? node.name).value;
      // One key can be asked for in several places, say a { b } and a { c }. The nodes are
      // gathered so that the caller can merge what they select below.
      found.set(key, [...(found.get(key) ?? []), node]);
      continue;
    }
    const fragment = node.kind === Kind.FRAGMENT_SPREAD ? operation.fragments.get(node.name.value)! : node;
    const type = fragment.typeCondition?.name.value;
    // A record that doesn't tell its type gets the fields of the fragments for each type.
    if (typename === undefined || type === undefined || type === typename) {
      // The same map goes down, so fields from fragments join those found so far, in document
      // order.
      selectedFields(operation, variables, [fragment.selectionSet], typename, found);
    }
  }
  return found;
}

export function argumentsOf(node: Pick<FieldNode, 'arguments'>, variables: Values): Values {
  const entries = (node.arguments ?? []).map(one => [one.name.value, valueFromASTUntyped(one.value, variables)]);
  // Without the undefined entries, a caller can test whether an argument was given.
  return Object.fromEntries(entries.filter(([, value]) => value !== undefined));
}
