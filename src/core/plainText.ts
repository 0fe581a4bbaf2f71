const characters = new Map(
  Object.entries({
    ...{ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'", nbsp: ' ' },
    ...{ ldquo: '“', rdquo: '”', lsquo: '‘', rsquo: '’', hellip: '…', mdash: '—', ndash: '–', middot: '·' },
    ...{ ge: '≥', le: '≤', times: '×', deg: '°', plusmn: '±', yen: '¥', euro: '€', pound: '£' },
    ...{ bull: '•', rarr: '→', ensp: ' ', emsp: ' ', copy: '©', reg: '®', trade: '™' },
  }),
);

/** What is open at the end of the text takes in the rest of it, as in a browser. */
const markup = /<(script|style)\b[\s\S]*?(?:<\/\1\b[^<>]*>|$)|<!--[\s\S]*?(?:-->|$)|<[a-z/!?][^<>]*>/gi;

/** They stand within a word, too. */
const withinWords = /^<\/?(?:a|b|strong|i|em|u|s|span|font|sub|sup)[\s/>]/i;

const lineEnds = /^<(?:br|\/(?:p|div|li|tr|h\d))[\s/>]/i;

const withoutMarkup = (html: string) =>
  html.replace(markup, tag => (withinWords.test(tag) ? '' : lineEnds.test(tag) ? '\n' : ' '));

const words = (text: string) =>
  text
    .replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));/gi, (entity, hex, decimal, name) => {
      if (name) return characters.get(name) ?? entity;
      const code = hex ? Number.parseInt(hex, 16) : Number(decimal);
      return code <= 0x10ffff ? String.fromCodePoint(code) : '';
    })
    .replace(/\s+/g, ' ')
    .trim();

/** The words of an HTML text, on one line. */
export const plainText = (html: string) => words(withoutMarkup(html));

/** The same with its line breaks and paragraphs. */
export const plainLines = (html: string) =>
  withoutMarkup(html)
    .split('\n')
    .map(words)
    .join('\n')
    .replace(/\n{3,}/g, '\n\n')
    .trim();
