/*
 * Draws pictures as SVG in data addresses, so that nothing has to be fetched. drawingFor takes the
 * last two parts of an address apart and chooses among crest, portrait, campus, parcel and contact
 * code; drawing and cover work from a caption or title instead. Colours and shapes follow from a
 * hash of the name, so a name gets the same picture each time. The small helpers return strings of
 * shapes, which are joined in painting order: what comes later covers what came before.
 */
import { encode } from 'uqr';
import { wechatContact } from './settings.json';
import type { Institute } from './world';
import { careers, fields } from './world/fields.json';
import { companies } from './world/institutes.json';
import { people } from './world/people.json';

/** Full, pale and shade of each colour. */
const colours = [
  ['#24a8ff', '#d9efff', '#1b86cc'],
  ['#66cc66', '#def3de', '#4da64d'],
  ['#ffc227', '#fff0c9', '#dc9f12'],
  ['#7072f6', '#e2e2fd', '#5253c4'],
  ['#eb5449', '#fbdcda', '#c9433a'],
  ['#2fa89b', '#d8f0ed', '#217f75'],
  ['#ff9640', '#ffe6d1', '#e07a22'],
] as const;

/**
 * Both kinds of subject have icons, which drawingFor looks up by key in this one list.
 */
const subjects = [...fields, ...careers];

/**
 * Starts at 7, and for each letter multiplies by 31, adds its code and keeps the rest by 9973. 'A'
 * gives 7 * 31 + 65 = 282. Changing a number here changes the look of nearly each picture.
 */
const hash = (name: string) => [...name].reduce((sum, letter) => (sum * 31 + letter.codePointAt(0)!) % 9973, 7);
/**
 * The seed wraps around the list: 282 % 7 is 2, so 'A' gets the third colour. The list must not be
 * empty, nor the seed negative.
 */
const pick = <T>(from: readonly T[], seed: number): T => from[seed % from.length]!;

/** Any image takes it. */
const address = (svg: string) => `data:image/svg+xml,${encodeURIComponent(svg)}`;

/** It fills whatever frame it gets. */
function picture(width: number, height: number, shapes: string) {
  const head = `xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"`;
  // With slice the drawing covers a frame of other proportions and loses its edges, rather than
  // leaving bars.
  return address(`<svg ${head} preserveAspectRatio="xMidYMid slice">${shapes}</svg>`);
}

const rect = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`;
const circle = (x: number, y: number, radius: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`;
const shape = (path: string, fill: string) => `<path d="${path}" fill="${fill}"/>`;
/**
 * The words go into markup, so &, < and > become numeric references: & turns into &#38;. The y is
 * the middle of the line, not its foot.
 */
const text = (words: string, x: number, y: number, size: number, anchor = 'middle') =>
  `<text x="${x}" y="${y}" fill="#fff" font-family="sans-serif" font-weight="bold" font-size="${size}" text-anchor="${anchor}" dominant-baseline="central">${words.replace(/[&<>]/g, letter => `&#${letter.charCodeAt(0)};`)}</text>`;

/** A shield with the first letter of a name. */
function crest(name: string) {
  // The dark shape is the right half of the shield, laid over the full one to shade it.
  const [full, pale, dark] = pick(colours, hash(name));
  const letter = name.charAt(0).toUpperCase();
  return picture(
    120,
    120,
    rect(0, 0, 120, 120, pale) +
      shape('M60 6 104 18V62C104 90 84 106 60 114 36 106 16 90 16 62V18Z', full) +
      shape('M60 6 104 18V62C104 90 84 106 60 114Z', dark) +
      text(letter, 60, 59, 62),
  );
}

/**
 * The back goes under shoulders and face, the front over the face. The order counts, since
 * portrait picks by index.
 */
const hair = [
  // Two for men, three for women.
  { back: '', front: 'M27 46C25 24 38 17 51 17 66 17 75 27 73 46 70 37 62 34 50 34S30 37 27 46Z' },
  { back: '', front: 'M27 47C24 25 36 16 52 16 68 17 76 30 73 47 71 39 66 34 58 33 50 38 35 37 27 47Z' },
  {
    back: 'M25 42C25 24 36 16 50 16S75 24 75 42V60H25Z',
    front: 'M29 42C40 42 52 38 57 30 60 36 66 41 71 42 71 27 62 20 50 20S29 27 29 42Z',
  },
  {
    back: 'M25 42C25 24 36 16 50 16S75 24 75 42V84H25Z',
    front: 'M29 44C31 34 41 32 50 26 59 32 69 34 71 44 71 27 62 20 50 20S29 27 29 44Z',
  },
  {
    back: 'M41 14A9 9 0 1 1 59 14 9 9 0 1 1 41 14Z',
    front: 'M27 46C25 26 37 18 50 18S75 26 73 46C68 38 60 33 50 33S32 38 27 46Z',
  },
] as const;

/** Head and shoulders of one of the cast, whose key is in the name. */
function portrait(
  name: string,
  isWoman = people.some(({ uuid, gender }) => gender === 'female' && name.includes(uuid)),
) {
  const seed = hash(name);
  const [, pale] = pick(colours, seed);
  // Three steps on in a list of seven is a different colour, so the clothes stand out from the
  // ground: seed 282 gives 2 for the ground and 5 for the clothes.
  const [full, , dark] = pick(colours, seed + 3);
  const skin = pick(['#f6c9a8', '#eab98f', '#b97f56'], seed >> 2);
  // Men get index 0 or 1, women 2 to 4. Seed 282 gives 0 for a man and 2 for a woman.
  const { back, front } = hair[isWoman ? 2 + (seed % 3) : seed % 2]!;
  return picture(
    100,
    100,
    rect(0, 0, 100, 100, pale) +
      shape(back, '#333') +
      shape('M12 100C12 80 26 73 50 73S88 80 88 100Z', full) +
      shape('M50 73C74 73 88 80 88 100H50Z', dark) +
      shape('M42 60H58V74A8 8 0 0 1 42 74Z', skin) +
      circle(50, 46, 21, skin) +
      shape(front, '#333'),
  );
}

/**
 * Fills row by row, with 26 from column to column and 28 from row to row. In four columns, window
 * 5 stands one step right and one step down.
 */
const windows = (x: number, y: number, columns: number, rows: number, fill: string) =>
  Array.from({ length: columns * rows }, (_, i) =>
    rect(x + (i % columns) * 26, y + Math.floor(i / columns) * 28, 12, 16, fill, 'rx="2"'),
  ).join('');

/** What stands on a campus, on a ground line at 300 of 690 by 400. */
const buildings = [
  // A hall with columns between two wings.
  (wall: string, roof: string, glass: string) =>
    rect(150, 212, 390, 88, wall) +
    windows(166, 228, 4, 2, glass) +
    windows(434, 228, 4, 2, glass) +
    rect(270, 190, 150, 110, '#fff') +
    shape('M256 192 345 138 434 192Z', roof) +
    [285, 312, 340, 368, 395].map(x => rect(x, 200, 10, 100, wall)).join('') +
    rect(262, 292, 166, 8, roof),
  // A clock tower over a long wing.
  (wall: string, roof: string, glass: string) =>
    rect(190, 206, 360, 94, wall) +
    shape('M180 208 204 178H536L560 208Z', roof) +
    windows(292, 222, 9, 2, glass) +
    rect(210, 118, 66, 182, '#fff') +
    shape('M202 120 243 64 284 120Z', roof) +
    circle(243, 150, 17, wall) +
    circle(243, 150, 12, '#fff') +
    rect(231, 262, 24, 38, roof, 'rx="3"'),
  // Towers of glass.
  (wall: string, roof: string, glass: string) =>
    rect(190, 158, 118, 142, wall, 'rx="6"') +
    windows(204, 174, 4, 4, glass) +
    rect(318, 104, 92, 196, roof, 'rx="6"') +
    windows(331, 122, 3, 6, glass) +
    rect(420, 202, 140, 98, '#fff', 'rx="6"') +
    windows(434, 218, 5, 2, wall),
];

/**
 * The k scales the tree about the ground line at 300. At 1.5 the trunk runs from 255 to 306, a
 * little into the grass, and the crown reaches down to 267, so the two overlap.
 */
const tree = (x: number, k: number, fill: string) =>
  rect(x - 3 * k, 300 - 30 * k, 6 * k, 34 * k, '#b97f56') + circle(x, 300 - 46 * k, 24 * k, fill);

/** A campus under a sky on which white can be read. */
export function campus(name: string, width = 690, height = 400): string {
  const seed = hash(name);
  // The shifts here and at the buildings take other bits of the seed, so campuses with walls of
  // one colour can still differ in sky and building.
  const [low, , high] = pick([colours[0], colours[3], colours[5]], seed >> 2);
  const [, wall, roof] = pick(colours, seed);
  // From 90 to 130 in steps of 10. The second tree stands 52 to the right, the third mirrors the
  // first: 110 gives 162 and 580.
  const x = 90 + (seed % 5) * 10;
  const sky = `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="${high}"/><stop offset=".75" stop-color="${low}"/></linearGradient>`;
  // Painted from back to front: sky, sun, hills, building, grass, path and trees. The grass hides
  // the foot of the building.
  const scene =
    sky +
    rect(0, 0, 690, 400, 'url(#sky)') +
    circle(seed % 2 ? 480 : 210, 90, 26, '#fff', 'opacity=".5"') +
    shape('M0 250C120 190 250 210 360 238S580 200 690 226V400H0Z', low) +
    pick(buildings, seed >> 3)(wall, roof, high) +
    shape('M0 300C200 288 480 292 690 300V400H0Z', '#8fd08f') +
    shape('M300 297H390L470 400H220Z', '#f3f5f7') +
    tree(x, 1.3, '#4da64d') +
    tree(x + 52, 0.9, '#66cc66') +
    tree(690 - x, 1.1, '#66cc66') +
    tree(640, 1.5, '#4da64d');
  // In a view box of its own, so that every size shows the middle.
  return picture(
    width,
    height,
    `<svg width="${width}" height="${height}" viewBox="0 0 690 400" preserveAspectRatio="xMidYMid slice">${scene}</svg>`,
  );
}

/** Breaks a caption where it is too long for one line; a letter of Chinese is as wide as two others. */
function linesOf(caption: string, length: number) {
  const lines = [''];
  // A break may come after a space or one of ，·：, and between two letters of Chinese, but not
  // between a letter and a following ，。！？. The split takes no character away.
  for (const word of caption.split(/(?<=[ ，·：])|(?<=[^\x20-\x7e])(?=[^\x20-\x7e，。！？])/)) {
    const line = lines.at(-1)! + word;
    // Each character outside ASCII counts as two. With a length of 12, "Summer schools" has 14 and
    // becomes two lines. A single word that is too long keeps a line of its own.
    if (line.replace(/[^\x20-\x7e]/g, '--').length > length) lines.push(word);
    else lines[lines.length - 1] = line;
  }
  // A first word that is too long leaves the initial line empty, which is dropped here.
  return lines.map(line => line.trim()).filter(Boolean);
}

/** A picture for a caption: where it is square, one large letter, else a banner. Without a size it takes that of its frame. */
export function drawing(caption: string, width?: number, height?: number): string {
  if (width && width === height) return crest(caption);
  // The yellow at index 2 is left out, since the tassel of the hat has that very colour and would
  // hardly show on it.
  const [full, , dark] = pick(
    colours.filter((_, i) => i !== 2),
    hash(caption),
  );
  const lines = linesOf(caption, 20);
  const ground =
    rect(0, 0, 690, 240, dark) + circle(642, 180, 228, full) + circle(642, 180, 144, '#fff', 'opacity=".16"');
  const hat =
    shape('M541 108 605 80 669 108 605 136Z', '#fff') +
    shape('M569 128V156C569 170 641 170 641 156V128L605 144Z', '#fff') +
    shape('M659 112H665V154H659Z', '#ffc227');
  // The lines lie 60 apart around the middle at 120: one at 120, two at 90 and 150, three at 60,
  // 120 and 180.
  const words = lines.map((line, i) => text(line, 42, 120 + (i - (lines.length - 1) / 2) * 60, 43, 'start')).join('');
  // Two layers fit the frame differently: the ground covers it and may be cropped, while hat and
  // words shrink until they show whole.
  const layer = (fit: string, shapes: string) =>
    `<svg viewBox="0 0 690 240" preserveAspectRatio="${fit}">${shapes}</svg>`;
  const size = width ? `width="${width}" height="${height}"` : '';
  return address(
    `<svg xmlns="http://www.w3.org/2000/svg" ${size}>${layer('xMaxYMid slice', ground)}${layer('xMidYMid meet', hat + words)}</svg>`,
  );
}

/** A parcel with a bow. */
function present(name: string) {
  const [full, pale, dark] = pick(colours, hash(name));
  // Two steps on in the colours, so the ribbon differs from the parcel.
  const [ribbon] = pick(colours, hash(name) + 2);
  return picture(
    180,
    120,
    rect(0, 0, 180, 120, pale) +
      rect(52, 50, 76, 50, full) +
      rect(46, 40, 88, 16, dark, 'rx="3"') +
      rect(83, 40, 14, 60, ribbon) +
      shape('M90 40C70 12 54 26 66 38ZM90 40C110 12 126 26 114 38Z', ribbon),
  );
}

/** The cover of a book. */
export function cover(title: string): string {
  const [full, pale, dark] = pick(colours, hash(title));
  const lines = linesOf(title, 12);
  // One character outside ASCII makes the whole title larger. The lines then lie 16 * 1.4 = 22.4
  // apart, from 34 down.
  const size = lines.some(line => /[^\x20-\x7e]/.test(line)) ? 16 : 14;
  return picture(
    120,
    160,
    rect(0, 0, 120, 160, full) +
      rect(0, 0, 10, 160, dark) +
      circle(88, 126, 26, pale, 'opacity=".5"') +
      lines.map((line, i) => text(line, 20, 34 + i * size * 1.4, size, 'start')).join(''),
  );
}

/** The code by which one adds the adviser. */
function contactCode() {
  const { data, size } = encode(wechatContact, { border: 2 });
  // Each dark square is one unit of the view box, drawn as a closed step of a single path; the
  // light ones are left to the white ground.
  const squares = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : '')));
  return picture(size, size, rect(0, 0, size, size, '#fff') + shape(squares.join(''), '#333'));
}

/** Under this name the service keeps an institute's pictures; the first letter stands on its crest. */
export const folderOf = ({ name, country, slug }: Institute) => (country === 'cn' ? name.cn : slug.slice(3));

/** Pictures that only a real service has are drawn, by what their address says. */
export function drawingFor(uri: string): string | undefined {
  // Other addresses get nothing, drawn data addresses among them, so a drawing that fails to load
  // is not drawn again.
  if (!/^https:\/\/(cdn|site)\.test\//.test(uri)) return undefined;
  // An ending or a final /get is dropped, then the last two parts count: x/logo.png gives the name
  // 'logo' and the folder 'x', hence the crest of x.
  const [name = '', folder = ''] = decodeURI(uri)
    .replace(/\/get$|\.\w+$/g, '')
    .split('/')
    .reverse();
  // The tests below run from special to general, and the first that fits decides. The number shown
  // is the hash of the name, so it stays the same for an address.
  if (uri.includes('/captcha/'))
    return picture(200, 80, rect(0, 0, 200, 80, '#1b86cc') + text(String(hash(name)), 100, 42, 48));
  if (name === 'zhenduanguihua') return contactCode();
  if (folder === 'points') return present(name);
  // A key that isn't among the subjects gives a crest with the first letter of the file name.
  if (folder === 'icons') return crest(subjects.find(({ key }) => name.replace(/^ic_/, '') === key)?.name.cn ?? name);
  // In this folder the file name is the company's slug; in the next case the folder is the name,
  // so this one has to come first.
  if (folder === 'logo') return crest(companies.find(({ slug }) => slug === name)?.name.cn ?? name);
  if (name.startsWith('logo')) return crest(folder);
  if (name.startsWith('cover')) return campus(folder);
  // Women and men take turns.
  if (folder === 'c2c') return portrait(name, /[13579]$/.test(name.replace(/_v\d$/, '')));
  // Here portrait finds out by itself whether the name holds the key of a woman. Names that fit
  // nothing above become a campus.
  return name.startsWith('avatar') ? portrait(name) : campus(name);
}
