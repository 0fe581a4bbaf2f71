import { observable, runInAction } from 'mobx';

/** Whether what the user has tapped is still on its way to open. The app shows a spinner then, and takes no other tap. */
export const waiting = observable.box(false);

const set = (isWaiting: boolean) => runInAction(() => waiting.set(isWaiting));

/** For what opens only after an answer and has no screen of its own that could show the spinner. */
export async function whileWaiting(opening: Promise<unknown>) {
  // What is there at once needs none.
  const spinner = setTimeout(() => set(true), 0);
  try {
    await opening;
  } finally {
    clearTimeout(spinner);
    set(false);
  }
}
