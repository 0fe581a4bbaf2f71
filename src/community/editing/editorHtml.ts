import { Image } from 'react-native';
import { plainText } from '#/core/plainText';
import { screen } from '#/core/screen';
import { within } from '#/core/shell';
import { cleanHtml } from '#/widgets/web/cleanHtml';

type Size = { width: number; height: number };

/** As wide as a picture is in the posted text, which says "70%": the editor knows numbers alone. */
export function editorSize({ width, height }: Size): Size {
  const shown = Math.round(screen.width * 0.7);
  return { width: shown, height: Math.round((shown * height) / width) || shown };
}

const sizeOf = (address: string) => within(3000, Image.getSize(address)).catch(() => ({ width: 4, height: 3 }));

/** What the editor can't show. It stands there as a picture, in a line of its own. */
const block = '<(?<tag>table|pre|video|audio|iframe)\\b[\\s\\S]*?</\\k<tag>>';
/** It stands there as its picture: the editor loses the link, or shows markup. */
const linkedPicture = '<a\\b(?:(?!</a>)[\\s\\S])*?<img\\b[\\s\\S]*?</a>';
const pieces = new RegExp(`${block}|${linkedPicture}|<img\\b(?:"[^"]*"|[^">])*>`, 'g');
const lineOfBlock = new RegExp(`<p>(${block})</p>`, 'g');

const addressWith = (and: string) => String.raw`https?://(?:[\w.~:/?#@!$*+,=%-]|\(\w*\)|${and})*(?:[\w/]|\(\w*\))`;
/** The addresses in a text that is no HTML. */
export const plainAddresses = new RegExp(addressWith('&'), 'gi');
const address = addressWith('&amp;');
const goesOn = String.raw`(?:[.~:?#@!$*+,=%-]|&amp;)*(?:[\w/(]|<a\b)`;
/** Links that show their own address, unless what follows could be a part of it. */
const ownLinks = new RegExp(`<a\\b[^>]*? href="(${address})"[^>]*>\\1</a>(?!${goesOn})`, 'gi');

const plainAddress = (address: string) => address.replace(/&amp;/g, '&');

export interface EditorText {
  html: string;
  /** What stands behind the editor's pictures, by their addresses. */
  kept: Map<string, string>;
}

/** A text from the service as the editor takes it. */
export async function toEditor(text: string): Promise<EditorText> {
  const clean = cleanHtml(text, true);
  const kept = new Map<string, string>();
  const pictures = await Promise.all(
    (clean.match(pieces) ?? []).map(async (piece, index) => {
      const [, tag, web] = /^<(a|img)\b(?:.*? src="(https?:[^"]+)")?/s.exec(piece) ?? [];
      // One picture may stand in several links.
      const address = tag === 'img' && web ? web : `${web ?? ''}#${index}`;
      kept.set(plainAddress(address), piece);
      const { width, height } = editorSize(web ? await sizeOf(plainAddress(web)) : { width: 4, height: 1 });
      const picture = `<img src="${address}" width="${width}" height="${height}">`;
      return tag ? picture : `<p>${picture}</p>`;
    }),
  );
  const html = clean
    .replace(pieces, () => pictures.shift()!)
    // Phones don't keep such a link to its text when that changes: `fromEditor` makes it anew.
    .replace(ownLinks, '$1')
    .replace(/\s*\n\s*/g, ' ')
    // The editor splits other blocks at their line breaks, but not paragraphs.
    .replace(/<p\b[^>]*>(.*?)<\/p>/g, (paragraph, inner) =>
      inner.includes('<br') ? `<div>${inner}</div>` : paragraph,
    );
  return { html: html && `<div>${html}</div>`, kept };
}

/** Android writes all but English characters as numbers, and those from U+20000 and U+E0000 on 0x10000 too low. */
function character(_: string, number: string) {
  const code = Number(number);
  const isTooLow = (code >= 0x10000 && code <= 0x1cfff) || code >> 16 === 0xd;
  return String.fromCodePoint(isTooLow ? code + 0x10000 : code);
}

/** Links, other markup, and the addresses that stand in the text between. */
const addresses = new RegExp(`<a\\b.*?</a>|<[^>]*>|${address}`, 'gi');

/** The editor's text as the service takes it. */
export const fromEditor = (html: string, kept: EditorText['kept']) =>
  html
    .replace(/<\/?html>|\n/g, '')
    .replace(/&#(\d+);/g, character)
    .replace(addresses, found => (found.startsWith('<') ? found : `<a href="${found}">${found}</a>`))
    .replace(/codeblock>/g, 'pre>')
    .replace(
      /<img\b[^>]*? src="([^"]*)"[^>]*>/g,
      (_, address) => kept.get(plainAddress(address)) ?? `<img src="${address}" width="70%" height="auto">`,
    )
    .replace(lineOfBlock, '$1');

/** Markup alone says nothing. */
export const saysSomething = (html: string) => html.search(pieces) >= 0 || plainText(html) !== '';
