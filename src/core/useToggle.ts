import { useState } from 'react';
import { useAction } from './useAction';

/**
 * A switch whose state the service keeps: follow, like, bookmark. It flips at once and, when the service refuses, back
 * again. While a request runs, it ignores presses.
 */
export function useToggle(value: boolean, send: (on: boolean) => unknown) {
  const [state, setState] = useState({ on: value, value });
  // What the service says anew holds.
  if (state.value !== value) setState({ on: value, value });

  const { run, busy } = useAction(async (on: boolean) => {
    setState({ on, value });
    try {
      await send(on);
    } catch (refusal) {
      setState({ on: !on, value });
      throw refusal;
    }
  });
  return { on: state.on, toggle: () => run(!state.on), busy };
}
