// npm run bundle [-- android|ios]
// Writes what the native shells take: build/<platform>/ with the bundle, compiled for Hermes, and its pictures.
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, renameSync } from 'node:fs';

const bundles = { android: 'index.android.bundle', ios: 'main.jsbundle' };
const compilers = { linux: 'linux64-bin', darwin: 'osx-bin', win32: 'win64-bin' };
/**
 * Throws when the command fails, so a failed step also ends the script.
 */
const run = (command, ...args) => execFileSync(command, args, { stdio: ['ignore', 'inherit', 'inherit'] });

/**
 * The Metro configuration reads the same variable in the child process, so this check and the
 * bundle speak of the same file.
 */
const settings = process.env.SETTINGS ?? 'settings.json';
if (!existsSync(settings)) {
  console.error(`${settings} is missing: copy settings.example.json and fill in the hosts and keys of this build.`);
  process.exit(1);
}

// Without an argument both platforms are built, one after the other.
for (const platform of process.argv[2] ? [process.argv[2]] : Object.keys(bundles)) {
  const folder = `build/${platform}`;
  const file = `${folder}/${bundles[platform]}`;
  mkdirSync(folder, { recursive: true });
  run(
    'react-native',
    'bundle',
    ...['--platform', platform, '--dev', 'false', '--minify', 'true', '--entry-file', 'index.ts'],
    ...['--bundle-output', file, '--assets-dest', folder],
  );
  run(
    `node_modules/hermes-compiler/hermesc/${compilers[process.platform]}/hermesc`,
    '-emit-binary',
    '-O',
    '-w',
    '-out',
    `${file}.hbc`,
    file,
  );
  // The compiler reads the JavaScript while it writes, so it gets a name of its own for the
  // result, which then replaces the JavaScript under the name that the shells load.
  renameSync(`${file}.hbc`, file);
  console.log(file);
}
