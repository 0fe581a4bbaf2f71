/*
 * Opens the client's simulated phone in a headless Chromium for scripts that need a real page.
 * `openPage` first makes sure through `serve` that the page is being served, then starts the
 * browser and returns once the client shows something. Whoever calls it must call `close`, which
 * ends the browser and also the server, if this process started one.
 */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { accessSync } from 'node:fs';
import path from 'node:path';
import { chromium } from 'playwright-core';

const port = process.env.PORT ?? '8081';
const origin = `http://localhost:${port}`;

function findBrowser() {
  const names = ['chromium', 'chromium-browser', 'google-chrome'];
  for (const folder of process.env.PATH.split(path.delimiter)) {
    for (const name of names) {
      try {
        accessSync(path.join(folder, name));
        return path.join(folder, name);
      } catch {}
    }
  }
  throw new Error('No Chromium on the PATH. On Debian: apt-get install chromium fonts-noto-cjk');
}

const isServed = () =>
  fetch(`${origin}/phone`).then(
    answer => answer.ok,
    () => false,
  );

/** The running `npm start` if there is one, else an own server for as long as it is needed. */
export async function serve() {
  // A server that was already running belongs to somebody else, so stopping it does nothing.
  if (await isServed()) return () => {};
  const server = spawn(process.execPath, ['scripts/start.mjs'], { stdio: ['ignore', 'pipe', 'inherit'] });
  process.once('exit', () => server.kill());
  await once(server.stdout, 'data');
  // Output alone does not mean that the page answers yet, so it is asked every 200 ms, until it
  // does or the server has exited.
  while (!(await isServed())) {
    if (server.exitCode !== null) throw new Error('The page could not be served');
    await new Promise(resolve => setTimeout(resolve, 200));
  }
  return () => server.kill();
}

/** Opens the client at phone size; `address` is what the phone's page understands. */
export async function openPage(address = {}) {
  const stop = await serve();
  const browser = await chromium.launch({ executablePath: findBrowser() });
  const width = Number(address.width ?? 375);
  // Keeps the proportions of a 375 × 812 phone: a width of 320 gives a height of 693.
  const context = await browser.newContext({
    viewport: { width, height: Math.round((width * 812) / 375) },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile: true,
  });
  const page = await context.newPage();
  page.on('pageerror', error => console.error('Page error:', error.stack ?? error.message));
  page.on('console', message => {
    if (message.type() === 'error') console.error('Console:', message.text());
  });
  // Never resolves, only rejects: in the race below, a server error ends the wait at once, with
  // the server's own message, rather than after two minutes.
  const broken = new Promise((_, reject) => {
    page.on('response', async answer => {
      if (answer.status() === 500) reject(new Error(`${answer.url()}\n${await answer.text()}`));
    });
  });
  // The bundle may still have to be built.
  await page.goto(`${origin}/phone?${new URLSearchParams(address)}`, { waitUntil: 'commit' });
  // Runs inside the page, so it can use nothing from this module. Text or an image under the root
  // counts as shown.
  const shown = () => document.getElementById('root')?.textContent || document.querySelector('#root img');
  await Promise.race([broken, page.waitForFunction(shown, undefined, { timeout: 120_000 })]);
  return {
    page,
    async close() {
      await browser.close();
      stop();
    },
  };
}
