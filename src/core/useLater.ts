import { useEffect, useState } from 'react';
import { Timers } from './Timers';

/** The service needs a moment until a change shows in its answers. */
export const SHOWS_AFTER = 800;

/** Runs things after that moment. Nothing runs once the screen has gone. */
export function useLater() {
  const [timers] = useState(() => new Timers());
  useEffect(() => () => timers.clearAll(), [timers]);
  return (run: () => void) => timers.setTimeout(run, SHOWS_AFTER);
}
