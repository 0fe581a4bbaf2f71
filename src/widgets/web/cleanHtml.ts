const set = (words: string) => new Set(words.split(' '));

/** Elements that stay; of any other only the content does. */
export const elements = set(
  'a abbr address article aside audio b bdi bdo big blockquote br caption center cite code col colgroup dd del details ' +
    'dfn div dl dt em figcaption figure font footer h1 h2 h3 h4 h5 h6 header hr i img ins kbd li main mark ol p picture ' +
    'pre q rp rt ruby s samp section small source span strike strong sub summary sup table tbody td tfoot th thead time ' +
    'tr tt u ul var video wbr',
);

/** Elements whose content isn't for readers either. */
const unseen = set('script style title template select svg math iframe');

const attributes = set(
  'align alt bgcolor border cellpadding cellspacing color colspan controls dir height lang loop muted playsinline ' +
    'reversed rowspan span start title valign width',
);

const styles =
  /^(color|background(-color)?|text-(align|decoration|indent)|font-(weight|style)|line-height|letter-spacing|width|(margin|padding|border)(-[a-z-]+)?|float|clear|vertical-align|list-style-type|display)$/;

const tokens = {
  text: /[^<]+/y,
  comment: /<!--[\s\S]*?(-->|$)|<[!?][^>]*>?/y,
  tag: /<(\/?)([a-z][^\s/>]*)/iy,
  // An open quote runs to the end of the text, as in a browser.
  attribute: /[\s/]*([^\s/>][^\s/>=]*)(?:\s*=\s*(?:"([^"]*)"?|'([^']*)'?|([^\s>]*)))?/y,
  tagEnd: /[\s/]*>?/y,
};

const entities = new Map(Object.entries({ amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }));

/** Only the entities that addresses and styles need: the "&" of any other is escaped again, which disarms it. */
function decode(text: string) {
  return text.replace(/&(?:#x([\da-f]+)|#(\d+)|(\w+));?/gi, (whole, hex, decimal, name) => {
    if (name) return entities.get(name.toLowerCase()) ?? whole;
    const code = hex ? Number.parseInt(hex, 16) : Number(decimal);
    return code <= 0x10ffff ? String.fromCodePoint(code) : '';
  });
}

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/"/g, '&quot;').replace(/</g, '&lt;');

const schemes = new Map([
  ['href', /^(https?|tel|mailto|x-com-quorvane-(ios|adr)):/i],
  ['src', /^(https?:|data:image\/)/i],
  ['poster', /^https?:/i],
]);

/** An address with one of these schemes, or none. Browsers skip control characters, and so does this. */
function safeAddress(scheme: RegExp, value: string) {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: these are what it removes
  const address = value.replace(/[\u0000-\u001f\u007f]/g, '').trim();
  const isRelative = /^[^:/?#]+([/?#]|$)|^[/?]/.test(address);
  return isRelative || scheme.test(address) ? address : undefined;
}

/** A length of thousands makes a page that no phone can draw. */
const endless = /\d{4}|\de\d/i;

/** Colours, borders and the like: nothing that loads, covers other things or grows with the view. Only players have a height. */
function safeStyle(element: string, style: string) {
  const kept = style.split(';').filter(declaration => {
    const [name = '', ...value] = declaration.split(':');
    const plain = value.join(':').replace(/#[\da-f]+|\brgba?\([\d\s.,%]*\)/gi, '');
    const property = name.trim().toLowerCase();
    const isKnown = styles.test(property) || (element === 'iframe' && property === 'height');
    return isKnown && !/[\\&<(]|\dv/i.test(plain) && !endless.test(plain);
  });
  return kept.join(';').trim();
}

function safeAttribute(element: string, name: string, raw: string): string | undefined {
  if (name === 'height' && endless.test(raw)) return undefined;
  if (attributes.has(name)) return raw.replace(/"/g, '&quot;').replace(/</g, '&lt;');
  const scheme = schemes.get(name);
  const safe = name === 'style' ? safeStyle(element, decode(raw)) : scheme && safeAddress(scheme, decode(raw));
  return safe && escaped(safe);
}

/**
 * HTML from outside, written anew from the elements, attributes and addresses that are known to be harmless. `frames`
 * keeps the embedded players of other sites.
 */
export function cleanHtml(html: string, frames = false): string {
  let clean = '';
  let at = 0;
  const next = (token: RegExp) => {
    token.lastIndex = at;
    const found = token.exec(html);
    if (found) at = token.lastIndex;
    return found;
  };

  while (at < html.length) {
    const text = next(tokens.text);
    if (text) clean += text[0];
    if (next(tokens.comment)) continue;
    const tag = next(tokens.tag);
    if (!tag) {
      if (at < html.length) clean += '&lt;';
      at += 1;
      continue;
    }

    const [, slash, written = ''] = tag;
    const name = written.toLowerCase();
    const kept = new Map<string, string>();
    for (let found = next(tokens.attribute); found; found = next(tokens.attribute)) {
      const attribute = found[1]!.toLowerCase();
      const value = safeAttribute(name, attribute, found[2] ?? found[3] ?? found[4] ?? '');
      if (value !== undefined && !kept.has(attribute)) kept.set(attribute, value);
    }
    next(tokens.tagEnd);

    const start = `<${name}${Array.from(kept, ([attribute, value]) => ` ${attribute}="${value}"`).join('')}>`;
    if (elements.has(name)) clean += slash ? `</${name}>` : start;
    if (slash || !unseen.has(name)) continue;
    if (frames && name === 'iframe' && /^(https:)?\/\//i.test(kept.get('src') ?? '')) {
      clean += `${start.slice(0, -1)} allowfullscreen></iframe>`;
    }
    const end = new RegExp(`</${name}`, 'gi');
    end.lastIndex = at;
    at = end.test(html) ? end.lastIndex - name.length - 2 : html.length;
  }
  return clean;
}
