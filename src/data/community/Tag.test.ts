/*
 * Covers how a tag words its number of participants and how `TagResource` turns the service's
 * nested guide records into lists of links.
 */
import { Tag } from './Tag';
import { TagResource } from './TagResource';

// One decimal appears unless the number divides evenly by 10,000: 10,001 gives "1.0", and 19,999
// rounds up to "2.0".
test.each([
  [9999, '9999人参与'],
  [10_000, '1万人参与'],
  [10_001, '1.0万人参与'],
  [12_500, '1.3万人参与'],
  [19_999, '2.0万人参与'],
  [120_000, '12万人参与'],
])('%d participants', (num_participants, text) => {
  expect(new Tag({ num_participants }).numParticipantsDisplay).toBe(text);
});

test('the guides hold the links that lead somewhere, with texts and pictures of ours where the service has none', () => {
  const tag = new TagResource({
    field_of_study: {
      key: 'cs',
      resource: { expert_develop: { research: { id: '1', name: { cn: '研究' } }, skill: { id: '2' }, basic_work: {} } },
    },
    institute: {
      resource: {
        xueba_guide: { name: { cn: '学习' }, exam: { id: '3', name: { cn: '考试' }, icon_url: 'exam.png' } },
        freshman_guide: { preparation: { id: '4' }, arrival: { id: '5' } },
      },
    },
  });
  // `basic_work` has no id and drops out. The text for `research` replaces even the name that the
  // service sent.
  expect(tag.expertDevIds).toEqual({
    title: '达人养成路',
    data: [
      { key: 'research', lid: '1', img: 'tag_fos_research', tip: '科研竞赛技能', cnTip: '科研竞赛技能' },
      { key: 'skill', lid: '2', img: 'tag_skill', tip: '技多不压身', cnTip: '技多不压身' },
    ],
  });
  expect(tag.xuebaGuideIds).toEqual({
    title: '学习',
    data: [{ key: 'exam', lid: '3', img: 'https://cdn.test/qv/exam.png', tip: '考试', cnTip: '考试' }],
  });
  expect(tag.lifeGuideIds).toEqual({ title: '', data: [] });
  // The order comes from the table of pictures, not from the record; the Chinese table has no
  // `arrival`.
  expect(tag.newFreshmanGuideIds(false).data.map(({ key, img }) => [key, img])).toEqual([
    ['arrival', 'institute_guide_airplane'],
    ['preparation', 'institute_guide_book'],
  ]);
  expect(tag.newFreshmanGuideIds(true).data.map(({ key }) => key)).toEqual(['preparation']);
});
