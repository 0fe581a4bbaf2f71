/**
 * The fake clock. It moves from one due timer to the next, so that what a timer draws can start the timer after it in time.
 */
const due = new Set<number>();
const FRAME = 16;

export function startClock(now: string) {
  due.clear();
  jest.useFakeTimers({ now: new Date(now), doNotFake: ['nextTick', 'queueMicrotask'] });
  const { setTimeout, setInterval } = globalThis;
  const remember = (delay = 0) => void due.add(Date.now() + delay);
  Object.assign(globalThis, {
    setTimeout(callback: () => void, delay?: number) {
      remember(delay);
      return setTimeout(callback, delay);
    },
    setInterval(callback: () => void, delay?: number) {
      remember(delay);
      return setInterval(() => {
        remember(delay);
        callback();
      }, delay);
    },
    requestAnimationFrame(callback: (time: number) => void) {
      remember(FRAME);
      return setTimeout(() => callback(Date.now()), FRAME);
    },
    cancelAnimationFrame: clearTimeout,
  });
}

export async function moveClock(milliseconds: number, step: (advance: () => Promise<void>) => Promise<void>) {
  const end = Date.now() + milliseconds;
  for (let now = Date.now(); now < end; now = Date.now()) {
    for (const time of due) if (time <= now) due.delete(time);
    const next = Math.min(end, ...due);
    await step(() => jest.advanceTimersByTimeAsync(next - now));
  }
}
