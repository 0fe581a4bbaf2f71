/** Ends a switch over all kinds: one that is forgotten doesn't compile. */
export function assertUnreachable(kind: never): never {
  throw new Error(`overseas got unreachable ${kind}`);
}
