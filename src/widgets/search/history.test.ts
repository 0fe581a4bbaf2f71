/*
 * Checks how histories are stored, using the storage of the test's phone: their order, overlapping
 * changes and unreadable content.
 */
import { clearHistories, getHistories, HistoryKind, setHistory } from './history';

const { QA, Offer } = HistoryKind;
const texts = async (kind: HistoryKind) => (await getHistories(kind)).map(entry => entry.text);

// The tests share one storage and the key QA, so entries left by one would show up in the next.
beforeEach(() => phone.storage.clear());

test('the newest search comes first, and each text once', async () => {
  // The empty text is skipped, and the second 'abc' moves to the front instead of being added.
  // 'ABC' stays, because texts are compared with their case.
  for (const text of ['abc', 'ABC', '', 'abc']) await setHistory({ kind: QA, text });
  expect(phone.storage.get('QA')).toBe('[{"kind":6,"text":"abc"},{"kind":6,"text":"ABC"}]');
});

test('overlapping changes of one kind happen in their order, and leave the other kinds alone', async () => {
  // Nothing is awaited in between, so the order of the calls alone decides: QA gets a, b, the
  // clearing and then c, which leaves only c.
  await Promise.all([
    ...['a', 'b'].map(text => setHistory({ kind: Offer, text })),
    ...['a', 'b'].map(text => setHistory({ kind: QA, text })),
    clearHistories(QA),
    setHistory({ kind: QA, text: 'c' }),
  ]);
  expect([await texts(Offer), await texts(QA)]).toEqual([['b', 'a'], ['c']]);
});

test.each(['[{', '{}', 'null'])(
  'an unreadable history (%s) is empty, and the next search replaces it',
  async stored => {
    phone.storage.set('QA', stored);
    expect(await getHistories(QA)).toEqual([]);
    await setHistory({ kind: QA, text: 'a' });
    expect(await texts(QA)).toEqual(['a']);
  },
);
