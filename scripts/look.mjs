// npm run look -- settings --os ios --language en --params '{"id":"1"}' --press Text,Text --out build/settings.png
// Writes a screenshot of one route; `--gallery NAME` shows a page of widgets instead. Whatever else the phone's page
// understands works as an option too.
import { mkdirSync } from 'node:fs';
import path from 'node:path';
import { openPage } from './browser.mjs';

const words = process.argv.slice(2);
const address = {};
while (words.length) {
  const word = words.shift();
  if (word.startsWith('--')) address[word.slice(2)] = words.shift();
  else address.route = word;
}
const { out = 'build/look.png', press = '', wait = '800', ...rest } = address;

const { page, close } = await openPage(rest);
await page.waitForTimeout(Number(wait));
for (const text of press.split(',').filter(Boolean)) {
  await page.getByText(text, { exact: true }).last().click({ timeout: 5000 });
  await page.waitForTimeout(Number(wait));
}
mkdirSync(path.dirname(out), { recursive: true });
await page.screenshot({ path: out });
console.log(out);
await close();
