/*
 * Checks that HTML is reduced to its words, with or without line breaks, and that broken markup
 * doesn't make this slow.
 */
import { plainLines, plainText } from './plainText';

test.each([
  ['<p>H<sub>2</sub>O, <b>bold</b>ly <a href="/x">linked</a></p><p>next<br/>line</p>', 'H2O, boldly linked next line'],
  ['<address>a</address>b<small>c</small><big>d</big>', 'a b c d'],
  ['a<style>p > b {}</style>b<!-- <i>x</i> -->c &lt;3 &amp; &#20013;', 'a b c <3 & 中'],
])('%s', (html, text) => {
  expect(plainText(html)).toBe(text);
});

test('markup may run over several lines', () => {
  const html = '<style>\np{color:red}\n</style ><p\n class="x">a\r\nb</p\n><!--\n--><div>c<br\n/>d</div>';
  expect(plainLines(html)).toBe('a\nb\nc\nd');
});

test('a long text keeps its end', () => {
  expect(plainLines(`${'<p style="color: red">行</p>'.repeat(5000)}截止 3 月`)).toMatch(/^(行\n){5000}截止 3 月$/);
});

test.each(['<script>', '<style', '<style></style ', '<!--', '<a ', '<br ', '<', '&#', ' '])(
  'takes no longer for many of %s',
  part => {
    const started = Date.now();
    // An unclosed script, style or comment matches to the end at once, so the search doesn't start
    // over at each repetition.
    plainLines(`${part.repeat(500_000 / part.length)}x`);
    expect(Date.now() - started).toBeLessThan(1000);
  },
);
