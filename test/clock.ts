/**
 * The fake clock. It moves from one due timer to the next, so that what a timer draws can start the timer after it in time.
 */
const due = new Set<number>();
const FRAME = 16;

/** What needs no time happens without the clock, which would let a millisecond pass for each that follows from another. */
const later = setImmediate;
const soon = new Set<object>();
function runSoon(callback: () => void) {
  const timer = {};
  soon.add(timer);
  later(() => soon.delete(timer) && callback());
  return timer;
}

export function startClock(now: string) {
  jest.useFakeTimers({ now: new Date(now), doNotFake: ['nextTick', 'queueMicrotask'] });
  const { setTimeout, clearTimeout, setInterval } = globalThis;
  const remember = (delay = 0) => void due.add(Date.now() + delay);
  Object.assign(globalThis, {
    setTimeout(callback: (...data: unknown[]) => void, delay?: number, ...data: unknown[]) {
      if (!delay) return runSoon(() => callback(...data));
      remember(delay);
      return setTimeout(callback, delay, ...data);
    },
    clearTimeout(timer: object) {
      if (!soon.delete(timer)) clearTimeout(timer as never);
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

/** Whatever the ended app still waits for doesn't happen. The time stays, which Jest would set back. */
export function stopTimers() {
  const now = Date.now();
  due.clear();
  soon.clear();
  jest.clearAllTimers();
  jest.setSystemTime(now);
}

export async function moveClock(milliseconds: number, step: (advance: () => Promise<void>) => Promise<void>) {
  const end = Date.now() + milliseconds;
  for (let now = Date.now(); now < end; now = Date.now()) {
    for (const time of due) if (time <= now) due.delete(time);
    const next = Math.min(end, ...due);
    await step(() => jest.advanceTimersByTimeAsync(next - now));
  }
}
