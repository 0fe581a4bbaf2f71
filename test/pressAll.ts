import type { App } from './openApp';

/** Presses one after the other. */
export async function pressAll(app: App, ...what: string[]) {
  for (const one of what) await app.press(one);
}
