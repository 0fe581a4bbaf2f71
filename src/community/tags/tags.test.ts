/*
 * Runs the pages for one tag and for all tags in a whole app with canned answers, and checks the
 * visible text, the requests and the routes. The tests cover paging and failures, guides, asking
 * under a name, following as a guest, filtering by kind and label, and the refresh after login.
 * Steps within a test build on each other, since answers can be replaced midway and `sent` keeps
 * the earlier requests.
 */
import { logIn } from '../../../test/logIn';
import { openApp } from '../../../test/openApp';

const threads = (from: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: `t${from + index}`, title: `Thread ${from + index}` }));
const found = (items: object[]) => ({ qa: { search: { items } } });
/**
 * The guide entries differ on purpose: `exam` has an id of its own, `planning` has none, and the
 * id of `research` is one of the `common` ones.
 */
const institute = {
  key: '江澜大学',
  name: { cn: '江澜大学', en: 'Jianglan University' },
  recommended_tags: ['宿舍', '保研'],
  activity_rank: 4,
  intro_thread: { content: { first_paragraph: 'All about it' } },
  institute: {
    key: 'cn.jianglan',
    resource: {
      xueba_guide: { exam: { id: 'g1' }, planning: { name: { en: 'Nowhere' } }, research: { id: 'EhGYIp4zJ' } },
    },
  },
};

test('the lists of a tag: one request at a time counts, and a failure keeps the rows', async () => {
  const app = await openApp({
    language: 'en',
    route: 'tag',
    params: { tagKey: 'jianglan', tagName: 'Jianglan', tagCnName: '江澜' },
    answers: {
      getTag: new Error('No connection'),
      searchThread: found(threads(0, 10)),
      searchHotShowcase: found([]),
      searchPendingAnswer: found(threads(50, 1)),
    },
  });
  // The first load of the tag failed, so the page offers a refresh, which now gets an answer.
  app.answer('getTag', { qa: { tag_get: institute } });
  await app.press('Refresh');
  // The showcase search found nothing, so its tab is absent between the others.
  expect(app.text()).toMatch(/Hot\nRecommended\nTo Be Answered\nThread 0\n/);
  expect(app.sent('searchThread')).toEqual([
    expect.objectContaining({ offset: 0, size: 10, order_by: 'hot', tags: '宿舍,保研,cn.jianglan,jianglan' }),
  ]);
  // The check whether this tab has threads asks for one row and leaves out the page's own key,
  // unlike the hot list above.
  expect(app.sent('searchPendingAnswer')).toEqual([
    expect.objectContaining({ size: 1, tags: '宿舍,保研,cn.jianglan' }),
  ]);

  // The second page fails, and the ten rows of the first have to stay with the offer to try again
  // below them.
  app.answer('searchThread', new Error('No connection'));
  await app.scrollToEnd();
  expect(app.text()).toMatch(/Thread 9\n.*Refresh/s);
  // The promise below runs its function at once, so `late` holds the real resolver before anything
  // is pressed. The empty function only satisfies the type until then.
  let late: (answer: object) => void = () => {};
  app.answer('searchThread', new Promise(resolve => (late = resolve)));
  await app.press('Refresh');
  // The new try asks for offset 10 again, as the failed page must be neither skipped nor replaced
  // by the first.
  expect(app.sent('searchThread').at(-1)).toMatchObject({ offset: 10 });

  // The tab changes while the hot list still waits for its page.
  await app.press('To Be Answered');
  // This answer belongs to the tab just left, so none of its threads may appear under the new one.
  late(found(threads(10, 10)));
  await app.wait(1000);
  expect(app.text()).toMatch(/To Be Answered\nThread 50$/);
  // The rows of this tab go by the Chinese name alone, though the check for the tab used the wide
  // list of tags.
  expect(app.sent('searchPendingAnswer').at(-1)).toMatchObject({ offset: 0, order_by: 'created', tags: '江澜' });

  await app.press('Recommended');
  // The entry without an id is missing, and the common article bears no name of the institute.
  expect(app.text()).toMatch(/To Be Answered\nAcademic Development\nExam & Scholarship-Jianglan篇\nResearch & Skills$/);
  await app.press('Exam & Scholarship-Jianglan篇');
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'question', params: { threadID: 'g1' } });
});

test('a page about a field of study opens its tag on the guides', async () => {
  const article = (id: string) => ({ id, thread: { id, title: `Article ${id}` } });
  // `major_rank` has an id but no thread, so it gives no article. The text below names just the
  // other two, and no group without articles.
  const resource = {
    career_choice: { job_hunting: article('2') },
    gaokao: { major_rank: { id: '3' }, baokao: article('1') },
  };
  const app = await openApp({
    language: 'en',
    route: 'tag',
    params: { tagKey: 'cs', selectedTabKey: 'special' },
    answers: { getTag: { qa: { tag_get: { key: 'cs', field_of_study: { key: 'cs', resource } } } } },
  });
  expect(app.text()).toMatch(/NCEE guide\nArticle 1\nCareer choice\nArticle 2$/);
  // A page that begins with the guides doesn't load the hot list behind them.
  expect(app.sent('searchThread')).toEqual([]);
});

test('a question about what has no tag goes under its name', async () => {
  const app = await openApp({ language: 'en', route: 'tag', params: { tagKey: 'us.nowhere', tagName: 'Nowhere' } });
  await app.press('Ask', 0);
  // The question gets the name and not the key `us.nowhere`, as the service knows no such tag.
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'question_ask', params: { defaultTag: 'Nowhere' } });
});

test('a guest asks under a tag, then follows it, and who opened the page learns of it', async () => {
  const goBackCallback = jest.fn();
  const reloadParentComponent = jest.fn();
  const app = await openApp({
    route: 'tag',
    params: { tagKey: '高考', goBackCallback, reloadParentComponent },
    account: { is_trial: true },
  });
  await app.press('关注');
  // A guest's press leads away from the page instead of sending a follow.
  expect(app.sent('/api/follow/')).toEqual([]);
  await app.back();
  await app.press('提问', 0);
  await logIn(app);
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'question_ask', params: { defaultTag: '高考' } });
  // The account may follow it already.
  expect(app.sent('getTag')).toHaveLength(2);
  await app.back();

  await app.press('关注');
  expect(app.sent('/api/follow/')).toEqual([{ kind: 'tag', entity_id: '高考' }]);
  expect(reloadParentComponent).toHaveBeenCalledWith(['高考']);
  // The parent hears of the change at once, but the opener not before the page is left.
  expect(goBackCallback).not.toHaveBeenCalled();
  await app.back();
  expect(goBackCallback).toHaveBeenCalledTimes(1);
});

test('all tags by kind, without the kinds that the user has no use for', async () => {
  const onClose = jest.fn();
  const app = await openApp({
    route: 'all_tags_with_navbar',
    params: { defaultKindKey: 'institute_zh', onClose },
    account: { orientation_aim: 'career' },
  });
  // 国内大学 stands twice, once among the kinds and once as the title over the tags. The kinds
  // unsuitable for `career` don't appear.
  expect(app.text()).toMatch(/高考\n专业\n国内大学\n考研与求职\n国内大学\n筛选\n/);
  // With no label chosen the request names all labels of the kind.
  expect(app.sent('tagSearch').at(-1)).toMatchObject({ label: ['华东', '华中', '西北'] });
  await app.press('筛选');
  await app.press('华中');
  expect(app.sent('tagSearch').at(-1)).toMatchObject({ offset: 0, label: ['华中'] });
  expect(app.text()).not.toContain('江澜大学');
  await app.wait(1000);
  // Pressing the chosen label again takes the filter away, so the tag that was filtered out
  // returns.
  await app.press('筛选');
  await app.press('华中');
  expect(app.text()).toContain('江澜大学');

  await app.press('楚湖师范大学');
  await app.press('关注');
  await app.back();
  // The follow was made on the tag's own page, and the list beneath shows it without a new visit.
  expect(app.text()).toMatch(/楚湖师范大学\n.*\n已关注/);
  await app.back();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('who logs in sees what the account follows', async () => {
  // One flag feeds both the tag and the list, so the two answers agree about what is followed.
  const answers = (is_followed_2: boolean) => ({
    getTag: { qa: { tag_get: { key: '考研', is_followed_2, intro_thread: { id: '1' } } } },
    tagSearch: { qa: { tag_search: { items: ['考研', '保研'].map(key => ({ key, is_followed_2 })) } } },
  });
  const app = await openApp({ route: 'all_tags_with_navbar', account: { is_trial: true }, answers: answers(false) });
  await app.press('考研');
  await app.press('关注');
  // Replaced before the login, so that the requests which the login sets off get the state of the
  // account.
  for (const [name, answer] of Object.entries(answers(true))) app.answer(name, answer);
  await logIn(app);
  expect(app.text()).toMatch(/考研\n.*\n已关注/);
  await app.back();
  // Nobody pressed the button of 保研. That it counts as followed shows that the list, too, was
  // fetched again while another page lay over it.
  expect(app.text()).toMatch(/考研\n.*\n已关注\n保研\n.*\n已关注/);
});

test('the featured tags have one page', async () => {
  const app = await openApp({
    route: 'all_tags_with_navbar',
    answers: { getTags: { qa: { tags: { items: [{ key: 'featured', name: { cn: '精选' } }] } } } },
  });
  await app.scrollToEnd();
  expect(app.text()).toMatch(/精选\n精选\n高考\n/);
  // Reaching the end of the list must not bring a second request, because the same tags would come
  // back.
  expect(app.sent('getHomeTags')).toHaveLength(1);
});
