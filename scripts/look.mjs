// npm run look -- settings --os ios --language en --width 320 --params '{"id":"1"}' --press Text,Text --out build/settings.png
// Writes a screenshot of one route, with `--full yes` down to where the page ends; `--gallery NAME` shows a page of
// widgets instead. Whatever else the phone's page understands works as an option too.
import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { openPage } from './browser.mjs';

/** Makes the phone as long as its page; a list that always has more rows ends after eight screens. */
async function unroll(page) {
  const { width, height: screen } = page.viewportSize();
  const hidden = () =>
    Math.max(
      ...Array.from(document.querySelectorAll('#root *'), view =>
        /auto|scroll/.test(getComputedStyle(view).overflowY) && view.checkVisibility()
          ? view.scrollHeight - view.clientHeight
          : 0,
      ),
    );
  // A turning spinner sticks out by a few points.
  for (let height = screen, rest = await page.evaluate(hidden); rest > 10 && height < 8 * screen; ) {
    height = Math.min(height + rest, 8 * screen);
    await page.setViewportSize({ width, height });
    await page.waitForTimeout(500);
    rest = await page.evaluate(hidden);
  }
}

const words = process.argv.slice(2);
const address = {};
while (words.length) {
  const word = words.shift();
  if (word.startsWith('--')) address[word.slice(2)] = words.shift();
  else address.route = word;
}
const { out = 'build/look.png', press = '', wait = '800', full, ...rest } = address;

const { page, close } = await openPage(rest);
if (rest.route && !(await page.evaluate('routes')).includes(rest.route)) {
  console.error(`There is no screen "${rest.route}"`);
  process.exit(1);
}
await page.waitForTimeout(Number(wait));
for (const text of press.split(',').filter(Boolean)) {
  await page.getByText(text, { exact: true }).last().click({ timeout: 5000 });
  await page.waitForTimeout(Number(wait));
}
if (full) await unroll(page);
mkdirSync(path.dirname(out), { recursive: true });
await page.screenshot({ path: out });
console.log(out);
await close();
