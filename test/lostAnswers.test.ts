import { Refusal } from '#/core/failures';
import { sendMessage } from '#/data/community/messages';
import { addAnswer, addComment, askQuestion } from '#/data/community/threads';
import { updateOffer } from '#/data/content/cases/offers';
import { programAddComment } from '#/data/content/program/programs';
import { addDianping } from '#/highschool/reviews/queries';

const uuid = phone.service.me.uuid;
const scores = { overall_rating: 4, first_class_rating: 4, second_class_rating: 4, campus_life_rating: 4 };
const review = { ...scores, key: 'dianping:highschool', institute_slug: 'cn.chengpu_waiguoyu', content: '' };

const request = phone.request.bind(phone);

test.each([
  ['a private message', () => sendMessage({ to_user: 'zhou-yuan', content: '在吗' })],
  ['a comment', () => addComment('谢谢', { thread_id: 'q01', reply_id: 'q01a1' }, { uuid })],
  ['a comment on an opportunity', () => programAddComment({ id: 'yunzhu-data-intern', body: '谢谢' }, { uuid })],
  ['a question', () => askQuestion({ title: '怎么选？', body: '', tags: ['高考'] }, uuid)],
  ['an answer', () => addAnswer({ thread_id: 'q01', body: '<p>都<b>好</b></p>' }, uuid)],
  ['a review', () => addDianping(review, uuid)],
  ['an offer', () => updateOffer({ institute: '汇岚大学', program: 'MSc in Finance' })],
])('%s has arrived only if there is one more of its like, and is not sent again if it comes late', async (_, send) => {
  let reaches = true;
  const changes: Parameters<typeof request>[0][] = [];
  jest.spyOn(phone, 'request').mockImplementation(async one => {
    // Outside /graphql every request counts as a change, within it just those whose query begins
    // with "mutation".
    const isChange = one.path !== '/graphql' || /^\s*mutation/.test(String(one.params.query));
    if (isChange) changes.push(one);
    const answer = (reaches || !isChange) && (await request(one));
    if (isChange) throw new Error('No connection');
    return answer;
  });
  const ends = [];
  const end = () =>
    send().then(
      () => 'there',
      error => (error instanceof Refusal ? error.message : 'lost'),
    );
  // Two changes arrive and the third doesn't, so the second must not be mistaken for the first.
  // The third is then delivered late, and a fourth try must find it: it ends as "there" with still
  // 3 changes sent. The loop leaves reaches false, so a change sent again would not arrive.
  for (reaches of [true, true, false]) ends.push(await end());
  await request(changes.at(-1)!);
  ends.push(await end());
  expect([ends, changes.length]).toEqual([['there', 'there', 'lost', 'there'], 3]);
});
