/*
 * Checks the title and link that `assessmentShare` builds for a kind, and the cases in which it
 * yields nothing.
 */
import { assessmentShare } from './assessmentShares';

test('an assessment is shared with a link that names the sender, a finished one in other words', () => {
  expect(assessmentShare('u1', 'liuxue_ug')?.link).toBe('https://site.test/ceping/?from_user=u1&kind=liuxue_ug');
  expect(assessmentShare('u1', 'career', true)).toMatchObject({
    title: '我终于知道自己最适合什么职业了，你要不要来测测？',
    link: 'https://site.test/ceping/career',
  });
});

// "gaokao" has no `finishedTitle`, so once finished it has nothing to say. "toString" is inherited
// by every object: a plain lookup would find a function there, which is why only own keys count.
test('nothing is shared of a finished gaokao assessment or an unknown kind', () => {
  expect([assessmentShare('u1', 'gaokao', true), assessmentShare('u1', ''), assessmentShare('u1', 'toString')]).toEqual(
    [undefined, undefined, undefined],
  );
});
