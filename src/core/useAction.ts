import { useRef, useState } from 'react';
import { I18n } from '#/i18n/I18n';
import { logFailure, Refusal } from './failures';
import { NativeGateway } from './shell';

/** Says why a change did not happen: the service's own words, else that the connection is poor. */
export function tellFailure(error: unknown, otherwise?: string) {
  if (!(error instanceof Refusal)) logFailure('Action failed', error);
  const words = error instanceof Refusal ? error.message || otherwise : otherwise;
  NativeGateway.toast(words || I18n.t.network_or_other_connectivity_error_please_retry_again_later);
}

/**
 * Something that the user sets off and that takes time. It runs once at a time, `busy` meanwhile, and a failure is told.
 * What the user typed stays: the action itself clears or leaves the screen once it has succeeded. `run` resolves with
 * whether it did.
 */
export function useAction<A extends unknown[]>(
  action: (...args: A) => unknown,
  failed: (error: unknown) => void = tellFailure,
) {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);

  async function run(...args: A): Promise<boolean> {
    if (running.current) return false;
    running.current = true;
    // What ends at once, such as a field that is still empty, needs no overlay.
    const overlay = setTimeout(() => setBusy(true), 0);
    try {
      await action(...args);
      return true;
    } catch (error) {
      failed(error);
      return false;
    } finally {
      clearTimeout(overlay);
      running.current = false;
      setBusy(false);
    }
  }
  return { run, busy };
}
