/*
 * Turns drawing code into the SVG files of the art folder and lays them out on PNG sheets to look
 * at. The inventory, read once at load, decides the size, the viewBox and the path of whatever is
 * asked for by name. `words` returns a path element that can be part of what `draw` wraps and
 * writes, so such text needs no font afterwards. `sheet` reads the files back from disk, so a
 * picture must have been drawn before it appears there.
 */
import { execFileSync } from 'node:child_process';
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import * as fontkit from 'fontkit';
import { Resvg } from '@resvg/resvg-js';

const here = path.dirname(fileURLToPath(import.meta.url));
const art = path.join(here, '..');
export const inventory = JSON.parse(fs.readFileSync(path.join(art, 'inventory.json')));
/**
 * Asks fontconfig where the font lies, so importing this module already needs `fc-match` on the
 * PATH.
 */
const fontFile = execFileSync('fc-match', ['--format', '%{file}', 'Noto Sans CJK SC:bold'], { encoding: 'utf8' });
const font = fontkit.openSync(fontFile, 'NotoSansCJKsc-Bold');
const round = n => +n.toFixed(2);
/** Pictures go by name, path data by table and name: 'svg_icons/home'. */
const entryOf = name => inventory.find(e => name === (e.table ? `${e.table}/${e.name}` : e.name));
const fileOf = entry => path.join(art, entry.table ? `paths/${entry.table}` : '', `${entry.file ?? entry.name}.svg`);

/** Words as one path. anchor: start | middle | end; y is the baseline. */
export function words(text, { x = 0, y = 0, size = 14, fill = '#333333', anchor = 'start' } = {}) {
  const run = font.layout(text), k = size / font.unitsPerEm;
  // The pen starts left of x by half the run's width, or all of it, since glyphs are laid from
  // left to right.
  let pen = x - (anchor === 'middle' ? run.advanceWidth * k / 2 : anchor === 'end' ? run.advanceWidth * k : 0), d = '';
  run.glyphs.forEach((glyph, i) => {
    const at = run.positions[i], letter = { moveTo: 'M', lineTo: 'L', quadraticCurveTo: 'Q', bezierCurveTo: 'C', closePath: 'Z' };
    for (const c of glyph.path.commands) {
      // Arguments alternate between x and y. Fonts count y upwards and SVG downwards, hence the
      // minus: at size 14 and 1000 units per em, a point 700 units up lands 9.8 above the
      // baseline.
      d += letter[c.command] + c.args.map((v, j) => round(j % 2 ? y - (v + at.yOffset) * k : pen + (v + at.xOffset) * k)).join(' ');
    }
    pen += at.xAdvance * k;
  });
  return `<path fill="${fill}" d="${d}"/>`;
}

/** Writes one picture of the inventory: inner is the SVG's content, drawn in points of the listed size. */
export function draw(name, inner) {
  const entry = entryOf(name);
  if (!entry) throw Error(`not in the inventory: ${name}`);
  const [w, h] = entry.size;
  const file = fileOf(entry);
  // The inventory may give the viewBox as a list or as text, with commas or spaces: [0, 0, 24, 24]
  // and '0,0,24,24' both become '0 0 24 24'.
  const box = entry.viewBox ? [].concat(entry.viewBox).join(' ').replace(/,/g, ' ') : `0 0 ${w} ${h}`;
  fs.mkdirSync(path.dirname(file), { recursive: true });
  fs.writeFileSync(file, `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="${box}">${inner.replace(/\n\s*/g, '').trim()}</svg>\n`);
  return file;
}

/** One sheet of pictures, each with its name, on the given ground: sheet(['bt_home', …], 'sheet.png'). */
export function sheet(names, png, { ground = '#ffffff', scale = 2, width = 900, cap = 180 } = {}) {
  let x = 10, y = 10, row = 0, body = '';
  for (const name of names) {
    const entry = entryOf(name), [w0, h0] = entry.size;
    const file = fileOf(entry);
    // Large pictures shrink to the cap and tiny ones grow: 360 × 90 becomes 180 × 45, and 24 × 24
    // becomes 38.4 × 38.4. A cell is at least 84 wide, to leave room for the name.
    const k = Math.min(1, cap / w0, cap / h0) * (Math.max(w0, h0) < 40 ? 1.6 : 1), w = w0 * k, h = h0 * k, cell = Math.max(w, 84);
    if (x + cell > width) { x = 10; y += row + 22; row = 0; }
    if (fs.existsSync(file)) {
      // Nested with its own viewBox, the picture scales into its place. The pattern relies on the
      // opening tag having a viewBox, as `draw` writes it.
      const svg = fs.readFileSync(file, 'utf8').replace(/<svg [^>]*viewBox="([^"]*)"[^>]*>/, `<svg x="${x}" y="${y}" width="${w}" height="${h}" viewBox="$1">`);
      body += svg;
    } else body += `<rect x="${x}" y="${y}" width="${w}" height="${h}" fill="none" stroke="#f0f" stroke-dasharray="3"/>`;
    body += `<text x="${x}" y="${y + h + 11}" font-size="7.5" font-family="DejaVu Sans" fill="#777">${name}</text>`;
    x += cell + 12; row = Math.max(row, h);
  }
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${y + row + 24}"><rect width="100%" height="100%" fill="${ground}"/>${body}</svg>`;
  fs.writeFileSync(png, new Resvg(svg, { fitTo: { mode: 'zoom', value: scale }, font: { loadSystemFonts: true } }).render().asPng());
  return png;
}
