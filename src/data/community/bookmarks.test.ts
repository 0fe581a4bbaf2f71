import { batchRemoveBookmark } from './bookmarks';

test('of several bookmarks, those that the service keeps are told apart', async () => {
  const bookmarks = ['"a', 'b', 'c'].map(source_id => ({ source_id, kind: 'tag' as const }));
  phone.answers.set('editBookmark', { profile: { remove_0: { status: 'ok' }, remove_1: { status: 'error' } } });
  expect(await batchRemoveBookmark(bookmarks)).toEqual([bookmarks[0]]);
  expect(phone.sent.at(-1)?.variables).toMatchObject({ source_id_0: '"a', kind_0: 'tag', source_id_2: 'c' });
});
