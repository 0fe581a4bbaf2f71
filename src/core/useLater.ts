import { useEffect, useState } from 'react';
import { Timers } from './Timers';

/** The service needs a moment until a change shows in its answers. Nothing runs once the screen has gone. */
export function useLater() {
  const [timers] = useState(() => new Timers());
  useEffect(() => () => timers.clearAll(), [timers]);
  return (run: () => void) => timers.setTimeout(run, 800);
}
