/** A GraphQL document of one operation, or a shared fragment. `V` is the type of the operation's variables. */
export interface Document<V> {
  readonly text: string;
  /** The operation's name, for logs. */
  readonly name: string;
  readonly parts: readonly string[];
  /** Never there: it only carries the type. */
  readonly variables?: V;
}

type Piece = Document<void> | Document<void>[] | number;

/**
 * Readable GraphQL text. Fragments that it needs are put in as values, each once, however many fragments share them. Any
 * other text that is put in stands where it is put, such as fields that several documents select:
 *
 *     gql<{ id: string }>`query getOffer($id: String!) { offer { get(id: $id) { ...offer } } } ${offerFields}`
 *     gql`fragment offer on Offer { id author { ${shortProfile} } }`
 */
export function gql<V = void>(strings: TemplateStringsArray, ...values: Piece[]): Document<V> {
  const fragments: string[] = [];
  const place = (value: Piece): string => {
    if (typeof value === 'number') return String(value);
    if (Array.isArray(value)) return value.map(place).join(' ');
    const [own = '', ...others] = value.parts;
    const isFragment = own.startsWith('fragment ');
    fragments.push(...(isFragment ? value.parts : others));
    return isFragment ? '' : own;
  };
  const own = String.raw({ raw: strings }, ...values.map(place)).trim();
  const parts = [...new Set([own, ...fragments])];
  return { text: parts.join('\n'), name: /^\w+\s+(\w+)/.exec(own)?.[1] ?? '', parts };
}

/** Text that code puts together of its own words, such as one selection for many fields. */
export function composed(words: string[]): Document<void> {
  const text = words.join(' ');
  return { text, name: '', parts: [text] };
}

/** Whether an answer holds anything but nulls, however deep. An empty list is an answer, too. */
export function hasData(data: unknown): boolean {
  if (data === null || data === undefined) return false;
  if (typeof data !== 'object' || (Array.isArray(data) && !data.length)) return true;
  return Object.values(data).some(hasData);
}
