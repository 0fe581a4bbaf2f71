import { useEffect, useEffectEvent } from 'react';
import { useIsInFront } from './useIsInFront';

const failures = new Set<() => void>();

/** Tries again all that shows as failed: a search that is submitted once more is a new one. */
export function retryShown() {
  for (const retry of failures) retry();
}

/** What `retryShown` does about a failure while that is in front. */
export function useRetryShown(retry?: () => void) {
  const isInFront = useIsInFront();
  const again = useEffectEvent(() => retry?.());
  useEffect(() => {
    if (!isInFront) return undefined;
    const one = () => again();
    failures.add(one);
    return () => void failures.delete(one);
  }, [isInFront]);
}
