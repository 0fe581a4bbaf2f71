// npm test            types, lint, format and all tests
// npm test FOLDER …   the same for these folders or files alone
import { spawnSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';

const folders = process.argv.slice(2).map(folder => folder.replace(/^\.\/|\/$/g, ''));
const missing = folders.find(folder => !existsSync(folder));
if (missing) {
  console.error(`There is no ${missing}`);
  process.exit(1);
}
let failed = false;

function run(what, command, args, mine = () => true) {
  const { stdout, stderr, status } = spawnSync(command, args, { encoding: 'utf8', maxBuffer: 1 << 28 });
  const lines = `${stdout}${stderr}`.split('\n').filter(line => line.trim() && mine(line));
  const bad = folders.length ? lines.length > 0 && status !== 0 : status !== 0;
  console.log(`${what}: ${bad ? `failed\n${lines.join('\n')}` : 'ok'}`);
  failed ||= bad;
}

/** One line of the compiler's output is one error of one file. */
const inFolders = line =>
  !folders.length || folders.some(folder => line.startsWith(`${folder}/`) || line.startsWith(`${folder}(`));

run('types', 'tsc', ['--pretty', 'false'], inFolders);
run('types of the simulator', 'tsc', ['--pretty', 'false', '-p', 'simulator'], inFolders);
run('lint and format', 'biome', [
  'check',
  '--colors=off',
  '--error-on-warnings',
  '--no-errors-on-unmatched',
  ...folders,
]);

// Several people may test in one tree at once.
mkdirSync('build', { recursive: true });
const report = `build/tests-${process.pid}.json`;
// Many tests make requests fail, which the client logs.
const extent = folders.length ? ['--maxWorkers=3'] : ['--silent'];
const options = ['--passWithNoTests', '--json', `--outputFile=${report}`, ...extent];
spawnSync('jest', [...options, ...folders.map(folder => `${folder}(/|$)`)], { stdio: ['ignore', 'ignore', 'inherit'] });
const tests = existsSync(report) ? JSON.parse(readFileSync(report, 'utf8')) : { success: false };
rmSync(report, { force: true });
console.log(`${tests.numPassedTests ?? 0} passed, ${tests.numFailedTests ?? 0} failed`);
process.exit(failed || !tests.success ? 1 : 0);
