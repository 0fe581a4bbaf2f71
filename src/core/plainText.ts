const characters = new Map(
  Object.entries({
    ...{ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' },
    ...{ ldquo: '“', rdquo: '”', lsquo: '‘', rsquo: '’', hellip: '…', mdash: '—', ndash: '–', middot: '·' },
  }),
);

/** No excerpt is longer, and odd markup can't keep the phone busy. */
const LONGEST = 10_000;

/** The words of an HTML text, on one line. */
export const plainText = (html: string) =>
  html
    .slice(0, LONGEST)
    .replace(/<(script|style)\b[\s\S]*?<\/\1>|<!--[\s\S]*?-->|<[a-z/!?][^<>]*>/gi, ' ')
    .replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (entity, hex, decimal, name) => {
      if (name) return characters.get(name) ?? entity;
      const code = hex ? Number.parseInt(hex, 16) : Number(decimal);
      return code <= 0x10ffff ? String.fromCodePoint(code) : '';
    })
    .replace(/\s+/g, ' ')
    .trim();

/** The same with its line breaks and paragraphs. */
export const plainLines = (html: string) =>
  html
    .split(/\r?\n|<br\b[^<>]*>|<\/(?:p|div|li|tr|h\d)>/i)
    .map(plainText)
    .join('\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
