/*
 * Checks how the answer's separate lists, one for each kind, are merged into a single ordered one.
 */
import { searchTopic } from './queries';

// Positions 1, 2 and 0 come out as tutorial, ad, program: 0 counts as no position. The ad is sent
// without an id, so its picture's address serves as one.
test('the entries of a topic come in their order, those without a position last', async () => {
  phone.answers.set('searchTopic', {
    program: {
      search_topic: {
        title: 'T',
        advertisements: [{ img_url: 'a.png', url: 'https://a.test', position: 2 }],
        opportunities: [{ id: 'o1', position: 0, opportunity: { basic: { name: 'O' } } }],
        tutorials: [{ id: 'tutorial:t', position: 1, tutorial: { title: 'First steps' } }],
      },
    },
  });
  const topic = await searchTopic({ slug: 't' });
  expect(topic?.topics.map(({ kind, id, source_kind, source_title }) => [kind, id, source_kind, source_title])).toEqual(
    [
      ['tutorial', 'tutorial:t', 'tutorial', 'First steps'],
      ['ad', 'a.png', undefined, undefined],
      ['program', 'o1', 'program', 'O'],
    ],
  );
});
