/** The packages that need a phone, each with the file under `modules/` that takes its place elsewhere. */
const { readdirSync } = require('node:fs');
const path = require('node:path');

const folder = path.join(__dirname, 'modules');

module.exports = Object.fromEntries(
  readdirSync(folder, { recursive: true })
    .filter(file => /\.tsx?$/.test(file))
    .map(file => [
      file
        .replace(/\.tsx?$/, '')
        .split(path.sep)
        .join('/'),
      path.join(folder, file),
    ]),
);
