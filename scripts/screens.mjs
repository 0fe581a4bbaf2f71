// npm run weather              opens every screen in every weather and says what breaks, and in which
// npm run presses              presses what can be pressed on every screen, online and offline
// npm run layout               lays every screen out as phones and as browsers do, and says where they differ
// npm run weather -- ROUTE …   these screens alone; with SHOW=1 before it also what they say
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';

const start = Date.now();
const [test, ...routes] = process.argv.slice(2);
const processes = availableParallelism();
/** A process keeps what each start of the client has loaded, so it opens a few of the screens only. */
const parts = Math.min(4 * processes, routes.length || Number.POSITIVE_INFINITY);
mkdirSync('build', { recursive: true });

async function open(part) {
  const report = `build/${test}-${process.pid}-${part}.json`;
  const env = { ...process.env, PART: `${part}/${parts}`, ROUTES: routes.join(' ') };
  const options = ['--testMatch', `**/test/weather/${test}.ts`, '--json', `--outputFile=${report}`];
  const jest = spawn('jest', options, { env, stdio: ['ignore', process.env.SHOW ? 'inherit' : 'ignore', 'ignore'] });
  await once(jest, 'exit');
  if (!existsSync(report)) return { failure: 'Jest did not run' };
  const [{ assertionResults, message }] = JSON.parse(readFileSync(report, 'utf8')).testResults;
  rmSync(report);
  return { screens: assertionResults, failure: assertionResults.length ? '' : message };
}

let next = 0;
async function work() {
  const results = [];
  while (next < parts) results.push(await open(next++));
  return results;
}
const results = (await Promise.all(Array.from({ length: processes }, work))).flat();
const failures = [...new Set(results.map(({ failure }) => failure).filter(Boolean))];
const screens = results.flatMap(result => result.screens ?? []);
const broken = screens.filter(({ status }) => status !== 'passed');
for (const { title, failureMessages } of broken)
  console.log(`\n${title}\n${failureMessages.join('\n').replace(/^/gm, '  ')}`);
for (const failure of failures) console.error(failure);
console.log(`\n${screens.length} opened, ${broken.length} broken, ${Math.round((Date.now() - start) / 1000)} s`);
process.exit(broken.length || failures.length ? 1 : 0);
