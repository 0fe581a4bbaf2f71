import type { App } from './openApp';

/** Says what the press told the user; a second press of the same button needs a second to pass. */
export async function told(app: App, button: string, index?: number) {
  const before = app.toasts.length;
  await app.wait(1000);
  await app.press(button, index);
  await app.wait(100);
  return app.toasts.slice(before);
}
