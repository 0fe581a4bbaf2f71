import { I18n } from '#/i18n/I18n';
import { Refusal } from './failures';
import { within } from './shell';
import { SHOWS_AFTER } from './useLater';

interface Sending<W, Before, Now extends Before, T, F> {
  /** By this, another try of the same is known. */
  what: W;
  /** It comes from a writing line: what is written anew there is something new, even in the same words. */
  isLine?: boolean;
  send: (what: W) => Promise<T>;
  /** Reads what the service has by now. */
  look: () => Promise<Now>;
  /** What it had before, for who has that at hand. */
  known?: Before;
  /** Gives what has arrived since. */
  find: (now: Now, before: Before) => F | false | undefined;
  /** Where the user can look. */
  place: string;
}

interface Doubt {
  /** What the service had before the first try. */
  before: unknown;
  /** When the last try got lost. */
  since: number;
  isLine?: boolean;
  /** A try has already been refused, since nobody knows whether it has arrived. */
  isTold?: boolean;
}

/** What may still arrive. After ten minutes it won't, and the same counts as something new. */
const doubtful = new Map<string, Doubt>();
const LATEST = 600_000;

/** For what `send` has to know first. Should it fail, nothing has been sent: `getPoints().catch(unsent)`. */
export function unsent(): never {
  throw new Refusal('');
}

/** Called when the user writes on in such a line. */
export function forgetLines() {
  for (const [key, { isLine }] of doubtful) if (isLine) doubtful.delete(key);
}

/**
 * For what must not arrive twice: when the answer is lost, it looks whether the service has got it all the same, and so
 * does the next try before it sends again. Should a look fail, too, the user is told where to look; the try after the next
 * one sends all the same.
 */
export async function sendOnce<W, Before, Now extends Before, T, F>({
  what,
  isLine,
  send,
  look,
  known,
  find,
  place,
}: Sending<W, Before, Now, T, F>): Promise<T | F> {
  const key = JSON.stringify([place, what]);
  const last = doubtful.get(key);
  const doubt = last && Date.now() - last.since < LATEST ? last : undefined;
  // Where this look fails, the sending may still go through.
  const before = doubt ? (doubt.before as Before) : (known ?? (await within(15_000, look()).catch(() => undefined)));
  async function arrived() {
    const now = before === undefined ? undefined : await look().catch(() => undefined);
    if (before === undefined || now === undefined) {
      throw new Refusal(I18n.formatString(I18n.t.may_have_been_sent, place));
    }
    const found = find(now, before);
    if (found) doubtful.delete(key);
    return found;
  }
  if (doubt) {
    const earlier = await arrived().catch(unclear => {
      if (doubt.isTold) return;
      doubt.isTold = true;
      throw unclear;
    });
    if (earlier) return earlier;
  }
  try {
    const answer = await send(what);
    doubtful.delete(key);
    return answer;
  } catch (error) {
    if (error instanceof Refusal) throw error;
    if (before !== undefined) doubtful.set(key, { before, isLine, since: Date.now() });
    await new Promise<void>(resolve => setTimeout(() => resolve(), SHOWS_AFTER));
    const found = await arrived();
    if (found) return found;
    throw error;
  }
}
