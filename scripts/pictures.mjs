// npm run pictures          draws all pictures of art/ into src/images/, with their tables
// npm run pictures NAME …   draws these alone; the tables are written in any case
import { execFileSync } from 'node:child_process';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { crc32, deflateSync } from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';

const inventory = JSON.parse(readFileSync('art/inventory.json', 'utf8'));
const pictures = inventory.filter(entry => !entry.table);
/**
 * Entries may share a drawing by naming the same `file`; otherwise the name is the file.
 */
const fileOf = ({ file, name }) => file ?? name;

/** How far off a single pixel may be. The pixels of one colour share this, so wide areas and gradients stay true. */
const TOLERANCE = 24;

/**
 * Picks the colours of a picture, most wanted first, until each pixel has one near enough.
 * The pixels come with their colours multiplied by the opacity, in which distances count as the eye sees them.
 */
function reduce(pixels) {
  const count = new Map();
  for (const pixel of pixels) count.set(pixel, (count.get(pixel) ?? 0) + 1);
  // Takes the four bytes of each pixel apart, lowest first: red, green, blue, opacity. From here
  // on colours, weights, distances and nearest share one index per distinct colour.
  const colours = [...count.keys()].map(pixel => [0, 8, 16, 24].map(shift => (pixel >>> shift) & 255));
  const weights = [...count.values()];
  const distances = colours.map(() => Number.POSITIVE_INFINITY);
  const nearest = colours.map(() => 0);
  const palette = [];
  // The most frequent colour comes first; each later one is the colour that the palette so far
  // serves worst.
  let next = weights.indexOf(Math.max(...weights));
  while (next >= 0 && palette.length < 256) {
    const [r, g, b, a] = colours[next];
    palette.push(colours[next]);
    // The squared distance times the number of pixels must exceed 576 for a colour to earn a
    // place. A single pixel may thus be off by 24, but a colour of 100 pixels only by 2.4. When
    // none exceeds it, `next` stays -1 and the loop ends; at 256 colours it ends regardless, and
    // the rest keep their nearest.
    let worst = TOLERANCE ** 2;
    next = -1;
    colours.forEach((colour, i) => {
      const distance = (colour[0] - r) ** 2 + (colour[1] - g) ** 2 + (colour[2] - b) ** 2 + (colour[3] - a) ** 2;
      if (distance < distances[i]) {
        distances[i] = distance;
        nearest[i] = palette.length - 1;
      }
      if (distances[i] * weights[i] > worst) {
        worst = distances[i] * weights[i];
        next = i;
      }
    });
  }
  const places = new Map([...count.keys()].map((pixel, i) => [pixel, nearest[i]]));
  return { palette, indexes: Uint8Array.from(pixels, pixel => places.get(pixel)) };
}

/**
 * One PNG chunk: the length counts the data alone, while the checksum covers type and data.
 */
function chunk(type, data) {
  const body = Buffer.concat([Buffer.from(type), data]);
  const size = Buffer.alloc(4);
  const check = Buffer.alloc(4);
  size.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([size, body, check]);
}

function png(width, height, { palette, indexes }) {
  // The fewest bits that can number the palette: 5 colours take 4 bits, 17 take 8.
  const depth = [1, 2, 4, 8].find(bits => palette.length <= 2 ** bits);
  // Each row begins with a byte for its filter, which stays 0, for none; the row's last byte may
  // be partly unused.
  const row = 1 + Math.ceil((width * depth) / 8);
  const data = Buffer.alloc(row * height);
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      const bit = x * depth;
      // Packs pixels from the high bits down. At 2 bits each, pixel 5 starts at bit 10: byte 1 of
      // the row, shifted left by 4.
      data[y * row + 1 + (bit >> 3)] |= indexes[y * width + x] << (8 - depth - (bit & 7));
    }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width);
  header.writeUInt32BE(height, 4);
  // Colour type 3 means that pixels are palette indexes; the three bytes after it stay 0, the
  // standard methods without interlacing.
  header.set([depth, 3], 8);
  // PNG wants colours not multiplied by the opacity, so this divides it out: 64 at opacity 128
  // becomes 128. Fully transparent entries become black, which avoids dividing by zero.
  const opaque = ([r, g, b, a]) => [r, g, b].map(value => (a ? Math.min(255, Math.round((value * 255) / a)) : 0));
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(palette.flatMap(opaque))),
    chunk('tRNS', Buffer.from(palette.map(colour => colour[3]))),
    chunk('IDAT', deflateSync(data, { level: 9, memLevel: 9 })),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

function draw(entry) {
  const svg = readFileSync(`art/${fileOf(entry)}.svg`, 'utf8');
  const image = new Resvg(svg, { fitTo: { mode: 'zoom', value: 3 }, font: { loadSystemFonts: false } }).render();
  const { buffer, byteOffset, length } = image.pixels;
  // Views each pixel's four bytes as one number, so that `reduce` can count equal colours by a
  // plain key.
  const pixels = new Uint32Array(buffer, byteOffset, length / 4);
  writeFileSync(`src/images/png/${fileOf(entry)}@3x.png`, png(image.width, image.height, reduce(pixels)));
}

const made = '// Made by `npm run pictures`.\n';

const rows = write => pictures.map(write).join('\n');

function pictureSizes() {
  return `${made}export const sizes = {\n${rows(({ name, size }) => `${name}: [${size}],`)}\n} as const;\n`;
}

/** A table would make its hundreds of functions when the first picture is shown. */
function pictureSources() {
  return `${made}import type { ImageRequireSource } from 'react-native';
import type { sizes } from './sizes';

export function source(name: keyof typeof sizes): ImageRequireSource {
  switch (name) {
${rows(entry => `case '${entry.name}': return require('./png/${fileOf(entry)}.png');`)}
  }
}
`;
}

function pathTables() {
  const tables = {};
  for (const { table, name, size, guess, viewBox, tint } of inventory.filter(entry => entry.table)) {
    const d = readFileSync(`art/paths/${table}/${name}.svg`, 'utf8').match(/ d="([^"]+)"/)[1];
    // A guessed size is not passed on as the icon's own, but still serves as the viewBox if none
    // is listed.
    const [width, height] = guess ? [0, 0] : size;
    tables[table] ??= {};
    tables[table][name] = { d, viewBox: viewBox ?? `0 0 ${size.join(' ')}`, width, height, tint };
  }
  return `${made}
/** An icon drawn in code. Without a size of its own (0) the caller gives one; without a tint it is black. */
export interface IconPath {
  d: string;
  viewBox: string;
  width: number;
  height: number;
  tint?: string;
}

export const paths = ${JSON.stringify(tables)} satisfies Record<string, Record<string, IconPath>>;
`;
}

const names = process.argv.slice(2);
const unknown = names.filter(name => !pictures.some(entry => entry.name === name));
if (unknown.length) {
  console.error(`Not a picture of art/inventory.json: ${unknown.join(', ')}`);
  process.exit(1);
}
// Only a full run empties the folder, which removes pictures no longer in the inventory; with
// names given, the others must stay.
if (!names.length) rmSync('src/images/png', { recursive: true, force: true });
mkdirSync('src/images/png', { recursive: true });
for (const entry of pictures) if (!names.length || names.includes(entry.name)) draw(entry);
writeFileSync('src/images/sizes.ts', pictureSizes());
writeFileSync('src/images/sources.ts', pictureSources());
writeFileSync('src/images/paths.ts', pathTables());
execFileSync('biome', ['format', '--write', 'src/images'], { stdio: ['ignore', 'ignore', 'inherit'] });
