// Real layout, scrolling and touch, in Chromium: what the test renderer can't show.
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openPage, serve } from '../../scripts/browser.mjs';

/**
 * What serve resolves to: the function that ends the server. It is set before the first journey
 * and called after the last.
 */
let stop;
before(async () => {
  stop = await serve();
});
after(() => stop());

/** One journey in a page of its own, which goes whatever happens. */
function journey(name, address, run) {
  test(name, { timeout: 60_000 }, async () => {
    const { page, close } = await openPage(address);
    // A step that fails throws out of run, and the page is still closed before the error reaches
    // the test.
    try {
      await run(page);
    } finally {
      await close();
    }
  });
}

/**
 * Playwright refuses to act on a locator that matches several elements, so of equal texts the last
 * in the document is taken. The match is exact: "Submit" doesn't find a longer text that contains
 * it.
 */
const visible = (page, text) => page.getByText(text, { exact: true }).last().waitFor({ timeout: 10_000 });
const press = (page, text) => page.getByText(text, { exact: true }).last().click({ timeout: 10_000 });

journey('a first start: consent, the launch screen, the first question', { os: 'ios', language: 'en' }, async page => {
  await press(page, '同意并继续');
  await press(page, '4 Skip');
  // Each title is waited for, then its page is dragged from x = 300 to x = 60, to the left. The 8
  // steps make it a movement with points in between instead of one jump.
  for (const title of ['Connect with institutes worldwide', 'We help you on your way']) {
    await visible(page, title);
    await page.waitForTimeout(500);
    await page.mouse.move(300, 400);
    await page.mouse.down();
    await page.mouse.move(60, 400, { steps: 8 });
    await page.mouse.up();
  }
  await press(page, 'Begin now');
  await visible(page, 'I am...');
});

journey('a list loads its next page when it is drawn to the end', { gallery: 'lists' }, async page => {
  // The space in the pattern keeps out numbers such as 120. The wheel acts on what lies under the
  // pointer, so the mouse is moved over the list first; 12 turns of 400 then scroll up to 4800
  // pixels. A row that ends in 21 proves that the next page has come.
  const last = page.getByText(/ 20$/).last();
  await last.scrollIntoViewIfNeeded();
  await page.mouse.move(180, 500);
  for (let turn = 0; turn < 12; turn += 1) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(50);
  }
  await page.getByText(/ 21$/).last().waitFor({ timeout: 10_000 });
});

journey('a form is filled in, sent and left', { route: 'feedback', language: 'en' }, async page => {
  await press(page, 'Contents Error');
  await page.locator('textarea').fill('The map is upside down');
  await press(page, 'Submit');
  await press(page, '确定');
  await page.locator('textarea').waitFor({ state: 'detached' });
  assert.deepEqual(
    await page.evaluate(() => phone.sent.findLast(request => request.path === '/api/feedback/').variables.description),
    'The map is upside down',
  );
});

journey('the back key leaves a screen and keeps the one below', { route: 'feedback' }, async page => {
  await page.locator('textarea').waitFor();
  // The first press must close the form without an "exit" among the phone's calls. The second
  // finds no form to close and must leave the app.
  await page.evaluate(() => phone.pressBack());
  await page.locator('textarea').waitFor({ state: 'detached' });
  assert.equal(await page.evaluate(() => phone.calls.some(call => call.name === 'exit')), false);
  await page.evaluate(() => phone.pressBack());
  assert.equal(await page.evaluate(() => phone.calls.some(call => call.name === 'exit')), true);
});

const someAnswer = { route: 'answer', params: '{"threadID":"q01","replyID":"q01a1"}', language: 'en' };
journey('an answer is written with a list, bold text, a picture and a link', someAnswer, async page => {
  const { keyboard } = page;
  await press(page, 'To Answer');
  await page.locator('[contenteditable]:focus').waitFor();
  // Typed as a user would: "- " begins a list, the first Enter a new item, and the second Enter,
  // on the empty item, ends the list.
  await keyboard.type('- One');
  await keyboard.press('Enter');
  await keyboard.press('Enter');
  await keyboard.type('Take the ');
  await page.getByLabel('Bold').click();
  await keyboard.type('second');
  await page.getByLabel('Insert picture').click();
  // The picture must be in the text with its width, and the editor focused again, before typing
  // goes on; keys pressed earlier could miss the editor.
  await page.locator('[contenteditable] img[width]').waitFor();
  await page.locator('[contenteditable]:focus').waitFor();
  await keyboard.type('! Look here');
  // Once for each of the four letters, so that exactly "here" is selected and becomes the link.
  for (const _ of 'here') await keyboard.press('Shift+ArrowLeft');
  await page.getByLabel('Link').click();
  await page.getByPlaceholder('https://').fill('a.test');
  await press(page, 'OK');
  await page.getByPlaceholder('https://').waitFor({ state: 'detached' });
  await page.locator('[contenteditable]:focus').waitFor();
  await keyboard.type(' first');
  await press(page, 'Submit');
  // Waits until the request is among those sent, as find gives undefined until then, and copies it
  // out of the page.
  const posted = await page.waitForFunction(() => phone.sent.find(({ path }) => path === '/api/reply/add/'));
  const { body } = (await posted.jsonValue()).variables;
  // Only the picture's address is left open. Were its width or height different, nothing would be
  // replaced and the comparison would fail.
  const text = body.replace(/<img src="https:\S+" width="70%" height="auto">/, '(picture)');
  assert.equal(
    text,
    '<ul><li>One</li></ul><br><p>Take the <b>second</b>(picture)! Look <a href="https://a.test">here</a> first</p>',
  );
});

const someQuestion = { route: 'question_ask', params: '{"defaultTag":"考研"}' };
// The body is typed in two parts, before and after 继续提问 appears, and the posted text 先看论文 shows
// that neither is lost. After the reload the same title is typed again, and the line with 0
// answers shows that the posted question is still found.
journey('a question is written behind similar ones, and outlives the page', someQuestion, async page => {
  const title = page.getByPlaceholder('输入你的问题(必填)');
  await title.fill('宿舍');
  await page.locator('[contenteditable]').click();
  await page.keyboard.type('先看');
  await visible(page, '继续提问');
  await page.keyboard.type('论文');
  await press(page, '继续提问');
  await press(page, '发布');
  await title.waitFor({ state: 'detached' });
  await visible(page, '先看论文');
  await page.reload();
  await title.fill('宿舍');
  await visible(page, '0 个回答');
});
