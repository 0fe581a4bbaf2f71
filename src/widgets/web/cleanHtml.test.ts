/*
 * Passes markup to `cleanHtml` and compares the whole string that comes back, so a changed quote,
 * space or entity fails a row as surely as a tag let through. One sample must come out untouched,
 * a table pairs hostile or broken markup with what remains of it, and the last rows bound the time
 * taken.
 */
import { cleanHtml } from './cleanHtml';

test('keeps what rich text is made of', () => {
  // The sample is already in the form that the cleaner writes: lower-case names, double quotes,
  // `controls=""` instead of a bare `controls`. Otherwise it could not come back identical.
  const html =
    '<h2 style="color: #333; text-align: center">T &amp; T</h2><table border="1"><tr><td colspan="2">1 &lt; 2<br></td></tr></table>' +
    '<p><a href="/topic/7/?a=1&amp;b=2">x</a><img src="//cdn.test/a.png" alt="&quot;A&quot;" width="120">' +
    '<img src="data:image/png;base64,AA=="><video src="https://cdn.test/a.mp4" controls=""></video></p>';
  expect(cleanHtml(html)).toBe(html);
});

test.each([
  ['<script>a()</script>b', 'b'],
  ['<SCRIPT/x>a()</ScRiPt >b', 'b'],
  ['<scr<script>ipt>a()</script>b', 'ipt>a()b'],
  ['<script>a()', ''],
  ['<style>p{}</style><svg><p onload=a()></svg><math><mi xlink:href=x></math>b', 'b'],
  ['<p onclick="a()" OnError=a() id=x>b</p>', '<p>b</p>'],
  ['<img/src=x/onerror=a()>', '<img src="x/onerror=a()">'],
  ['<img src="x" src="y" srcset="javascript:a() 1x" onerror=\'a()\'>', '<img src="x">'],
  ['<a href="javascript:a()">b</a>', '<a>b</a>'],
  ['<a href=" &#106;ava&#x0A;script&#58;a()">b</a>', '<a>b</a>'],
  ['<a href="javascript&colon;a()">b</a>', '<a href="javascript&amp;colon;a()">b</a>'],
  ['<a href="data:text/html,x">b</a><a href="intent://x">c</a><a href="#d">d</a>', '<a>b</a><a>c</a><a>d</a>'],
  ['<img src="data:text/html;base64,AA==">', '<img>'],
  ['<p style="background: url(javascript:a()); color: #ff0000">b</p>', '<p style="color: #ff0000">b</p>'],
  ['<p style="width: expression(a()); height: 100vh; position: fixed">b</p>', '<p style="">b</p>'],
  ['<p title="&quot; onclick=a()">b</p>', '<p title="&quot; onclick=a()">b</p>'],
  ["<p title='\"><script>a()</script>'>b</p>", '<p title="&quot;>&lt;script>a()&lt;/script>">b</p>'],
  ['a<!-- <b>--><!--><img onerror=a()>-->c<!doctype x><?php ?>', 'ac'],
  ['1 < 2 <', '1 &lt; 2 &lt;'],
  ['<form action=x><input value=a>b<object data=x>c</object></form><link rel=import><base href=x>', 'bc'],
  ['<iframe src="https://player.test/1"><p>x</p></iframe>b', 'b'],
  ['<b constructor=x>&constructor;</b>', '<b>&constructor;</b>'],
])('%s', (html, clean) => {
  // `frames` is left out and so is false, which is why the row with a player loses it.
  expect(cleanHtml(html)).toBe(clean);
});

test('keeps players where frames are allowed, over https alone', () => {
  const player = '<iframe src="https://player.test/1" width="1280" style="height: 240px" allowfullscreen></iframe>';
  expect(cleanHtml(player, true)).toBe(player);
  expect(cleanHtml('<iframe src="http://player.test/1"></iframe><iframe src="/a"></iframe>b', true)).toBe('b');
});

test.each(['<a "', '<', '<!--', '<svg>', '<a =', '&#'])('takes no longer for many of %s', part => {
  const started = Date.now();
  // The input has about 100,000 characters whatever the part, for instance 20,000 times `<svg>`.
  // Work growing with the square of that would overrun the limit.
  cleanHtml(part.repeat(100_000 / part.length));
  expect(Date.now() - started).toBeLessThan(500);
});
