/*
 * Removes three bookmarks in one request and checks how the separate results are put together.
 */
import { batchRemoveBookmark } from './bookmarks';

test('of several bookmarks, those that the service keeps are told apart', async () => {
  const bookmarks = ['"a', 'b', 'c'].map(source_id => ({ source_id, kind: 'tag' as const }));
  // `c` gets no result here, and so it must not count as accepted either.
  phone.answers.set('editBookmark', {
    profile: { change_0: { status: 'ok' }, change_1: { status: 'error', error_msg: '已锁定' } },
  });
  expect(await batchRemoveBookmark(bookmarks)).toMatchObject({
    accepted: [bookmarks[0]],
    reason: { message: '已锁定' },
  });
  expect(phone.sent.at(-1)?.variables).toMatchObject({ source_id_0: '"a', kind_0: 'tag', source_id_2: 'c' });
});
