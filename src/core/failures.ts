/** Failures for the developer's console: the message and the stack, never the data that was sent. */
export function logFailure(what: string, error: unknown) {
  console.warn(what, error instanceof Error ? (error.stack ?? error.message) : String(error));
}

/** The service understood a request and refused it; `message` is its own text for the user, or empty. */
export class Refusal extends Error {
  name = 'Refusal';
  constructor(
    message: string,
    readonly subKind = '',
    readonly status = '',
  ) {
    super(message);
  }
}
