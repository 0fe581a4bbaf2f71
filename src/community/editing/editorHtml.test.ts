/*
 * Checks the two conversions between the service's HTML and that of the phone's editor, and the
 * test for empty markup. `toEditor` returns the shown text with a map of what its pictures stand
 * for, and `fromEditor` needs that same map to put the originals back.
 */
import { fromEditor, saysSomething, toEditor } from './editorHtml';

test.each([
  ['paragraphs', '<p>a</p>\n<p>b</p>', '<p>a</p> <p>b</p>'],
  ['line breaks', '<p>a<br>b</p><p>c</p>', '<div>a<br>b</div><p>c</p>'],
  [
    'linked pictures',
    '<a href="b"><img src="https://cdn.test/a.png"> b</a><a href="c"><img src="https://cdn.test/a.png"></a>',
    '<img src="https://cdn.test/a.png#0" width="263" height="197"><img src="https://cdn.test/a.png#1" width="263" height="197">',
  ],
  ['scripts', '<p onclick="x()">a<script>x()</script></p>', '<p>a</p>'],
])('the editor gets %s in a form that it understands', async (_, text, shown) => {
  expect((await toEditor(text)).html).toBe(`<div>${shown}</div>`);
});

test('pictures and what the editor cannot show come back as they were, and can be moved', async () => {
  const picture = '<img src="https://cdn.test/a.png?x=1&amp;y=2" width="50%" align="left">';
  const table = '<table><tr><td>1</td></tr></table>';
  const code = '<pre>x = 1\ny = 2</pre>';
  const { html, kept } = await toEditor(`<p>a ${picture}</p>${table}${code}`);
  // Three pictures in the order of the text: the real one, then those that stand for the table and
  // the code, each in a paragraph of its own.
  const [first, second, third] = html.match(/<img[^>]*>/g)!;
  expect(html).toBe(`<div><p>a ${first}</p><p>${second}</p><p>${third}</p></div>`);
  expect(first).toMatch(/ width="\d+" height="\d+">$/);

  // Android writes addresses as they are.
  const written = first!.replace('&amp;', '&').replace('>', '/>');
  // Plays an editor in which the user has reversed the order: pieces are found by address, not by
  // position.
  const moved = `<html>\n<p>${third}</p>\n<p>${second}</p>\n<p>b ${written}</p>\n</html>`;
  expect(fromEditor(moved, kept)).toBe(`${code}${table}<p>b ${picture}</p>`);
});

const link = '<a href="https://a.cn/?b=1&amp;c">https://a.cn/?b=1&amp;c</a>';
// 68535 is 0x10BB7, which is 0x10000 too low for 𠮷 (U+20BB7), and 852071 is raised to U+E0067
// likewise. 128512 is 😀 as it stands and must not be raised.
test.each([
  ['what Android writes as numbers', 'a&#20013;&#68535;&#128512;&#852071;', 'a中𠮷😀\u{e0067}'],
  [
    'an address within a sentence',
    '看https://a.cn/?b=1&amp;c。&lt;https://a.cn/?b=1&amp;c&gt;',
    `看${link}。&lt;${link}&gt;`,
  ],
  ['an address with brackets', '(https://a.cn/b_(c))', '(<a href="https://a.cn/b_(c)">https://a.cn/b_(c)</a>)'],
])('%s reaches the service as it should', (_, written, sent) => {
  expect(fromEditor(`<html>\n<p>${written}</p>\n</html>`, new Map())).toBe(`<p>${sent}</p>`);
});

test('links come back as they were; those that show their address are text meanwhile, and follow it', async () => {
  const named = '<a href="https://a.cn/b">https://a.cn</a>';
  // The first and the last link become plain text, as a full stop ends them. Before a comma with
  // another link, a bracket or a letter they stay links, since the address would seem to go on.
  const text = `<p>看${link}。${named}和${link},${link}(见)${link}a ${link}.</p>`;
  const { html, kept } = await toEditor(text);
  expect(html).toMatch(/^<div><p>看https:\S+?&amp;c。<a.* https:\S+;c\.<\/p><\/div>$/);
  // The slice takes off the `<div>` around the text, five characters in front and six behind.
  expect(fromEditor(html.slice(5, -6), kept)).toBe(text);
});

test('markup without a text or a picture says nothing', () => {
  // A picture alone counts as content; breaks, blanks and empty list items don't.
  const texts = ['', '<br>', '<p> &nbsp;</p><ul><li></li></ul>', '<p><b>a</b></p>', '<p><img src="a"></p>'];
  expect(texts.map(saysSomething)).toEqual([false, false, false, true, true]);
});
