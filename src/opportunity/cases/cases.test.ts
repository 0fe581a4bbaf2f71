/*
 * Runs the case pages in a whole app with prepared answers: reading as a guest, searching,
 * filtering and adding a case to a checklist. The tests press texts as a user would, then look at
 * the requests, routes, stored values and analytics hits that came of it. Each test opens its own
 * app, and within a test the steps build on one another.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';
import { told } from '../../../test/told';

/**
 * The page in front, being the last one on the stack of routes.
 */
const top = (app: App) => app.routes().at(-1);
const views = (app: App, page: string) => app.hits.filter(({ t, el }) => t === 'pageview' && el === page).length;
const finance = { key: 'finance', name: { cn: '金融学', en: 'Finance' } };
/**
 * A record as the service sends it, not as the pages use it: id 'case:123' turns up as '123', and
 * degree 'master' as '硕士'. The fifty paragraphs make a long text, but the height that counts is
 * set by hand below.
 */
const story = {
  id: 'case:123',
  title: '跨专业申请',
  category: 'abroad',
  content: `<p>第一段 &amp; 更多</p>${'<p>很长</p>'.repeat(50)}`,
  summary: { tags: ['985'] },
  application: { degree: 'master', year: 2025, field_of_studies: [finance] },
  num_checklist: 7,
  admission_results: [{ program_name: 'MSc Banking', decision: 'accepted' }],
};

test('a guest reads a case and logs in there', async () => {
  const app = await openApp({
    route: 'case_study',
    params: { caseId: 'case:123' },
    account: { is_trial: true },
    answers: { getCaseStudy: new Error('No connection') },
  });
  // The failed request must leave no trace in the history.
  expect(app.stored('BrowsingHistory')).toBeUndefined();
  app.answer('getCaseStudy', { kase: { get: story } });
  await app.press('点击刷新');
  // The retry asks for the same case again, which makes two equal requests.
  expect(app.sent('getCaseStudy')).toEqual([{ id: 'case:123' }, { id: 'case:123' }]);
  const { fireEvent, screen } =
    require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native');
  // There is no real layout in a test, so the event is made up. The title is taken to be 50 high,
  // and the lower edge is 50 plus the given height.
  const layOut = (height: number) =>
    fireEvent(screen.getByTestId('story'), 'layout', { nativeEvent: { layout: { y: 50, height } } });
  // 50 + 170 = 220 is just the limit, and only what goes beyond it is veiled. One more, 221,
  // brings the prompt.
  await layOut(170);
  expect(app.text()).not.toContain('查看全部内容');
  await layOut(171);
  expect(app.text()).toMatch(/收起\n登录\n查看全部内容/);
  expect(JSON.parse(app.stored('BrowsingHistory')!)).toEqual([
    {
      type: 4,
      date: '2026-01-10',
      data: {
        key: '123',
        major: '金融学',
        programKind: '硕士',
        year: '2025',
        kind: 'case',
        modified: '2026-01-10T08:00:00Z',
      },
    },
  ]);
  await app.press('分享');
  expect(JSON.stringify(app.calls('shareboard'))).toContain('/case-cn/123"');

  // Only those who come back to it count.
  expect(views(app, 'case_123')).toBe(0);
  await app.press('登录');
  await logIn(app);
  // The prompt is gone, but the story is still open, so the link offers to fold it.
  expect(app.text()).not.toContain('查看全部内容');
  await app.press('收起');
  expect(app.text()).toContain('第一段 &amp; 更多很长很长');

  // Counted before leaving, because the number up to here is not the point: coming back must add
  // exactly one.
  const before = views(app, 'case_123');
  await app.press('985');
  expect(top(app)).toEqual({
    routeName: 'case_study_list',
    params: { fieldOfStudyKey: 'finance', backgroundTag: '985' },
  });
  await app.back();
  expect(views(app, 'case_123')).toBe(before + 1);
  // This school is not known to the service.
  await app.press('MSc Banking');
  // The result has no institute to open, so the case stays in front.
  expect(top(app)?.routeName).toBe('case_study');
});

// Both shapes of a missing case must end in the same view.
test.each([null, { id: null, title: null }])('a case that is gone, as %j', async get => {
  const answers = { getCaseStudy: { kase: { get } } };
  const app = await openApp({ route: 'case_study', params: { caseId: 'case:0' }, answers });
  expect(app.text()).toMatch(/该内容已被删除$/);
});

test('cases are searched, and both searches remember it', async () => {
  const app = await openApp({ route: 'case_study_search' });
  const field = '搜索你感兴趣的案例';
  expect(app.text()).toMatch(/热门专业\n计算机科学\n数学\n金融学\n统计学/);
  await app.type(field, 'MIT');
  // The search waits for a full second without typing: nothing is sent after 999 ms, and one
  // request after 1000.
  await app.wait(999);
  expect(app.sent('searchCaseStudy')).toEqual([]);
  await app.wait(1);
  // What every search here has in common. Neither list sets all of these itself, yet the request
  // carries them as null.
  const all = { size: 20, offset: 0, tags: null, field_of_study_keys: null, institute_ids: null, category: null };
  expect(app.sent('searchCaseStudy')).toEqual([{ ...all, q: 'MIT' }]);
  expect(app.text()).toContain('什么都没找到');
  await app.blur(field);
  await app.type(field, '');
  // Remembered once the field was left. Clearing it afterwards must not remove the entry.
  expect(JSON.parse(app.stored('CaseStudy')!)).toEqual([{ kind: 3, text: 'MIT' }]);
  expect(app.text()).toMatch(/MIT\n热门专业/);

  await app.open('case_study_search', { isGaokao: true });
  expect(app.text()).not.toContain('热门专业');
  // The other search offers the same remembered word, but sends it with its category and has no
  // filter for disciplines.
  await app.press('MIT');
  expect(app.sent('searchCaseStudy').at(-1)).toEqual({ ...all, q: 'MIT', category: 'gaokao' });
  expect(app.text()).not.toContain('所有专业');
});

test('a list opens with its filters and follows the next choice', async () => {
  const app = await openApp({
    route: 'case_study_list',
    params: { fieldOfStudyKey: 'finance', backgroundTag: '211', instituteID: 'hk.wuilam' },
    answers: { 'field_of_study.search': new Error('No connection') },
  });
  // No filters, no list: without the disciplines not a single search may go out.
  expect([app.text().includes('所有背景'), app.sent('searchCaseStudy')]).toEqual([false, []]);
  app.answer('field_of_study.search', undefined);
  await app.press('点击刷新');
  const preset = { field_of_study_keys: ['finance'], tags: ['211'], institute_ids: ['hk.wuilam'] };
  // One search with all three values shows that the preset is there from the start, not added by a
  // second request.
  expect(app.sent('searchCaseStudy')).toMatchObject([preset]);

  // The first press opens the menu, which bears the title of the present choice; the second one
  // chooses. Only the tags change, and the other two values stay.
  await app.press('211');
  await app.press('所有背景');
  expect(app.sent('searchCaseStudy').slice(1)).toMatchObject([{ ...preset, tags: null }]);
  expect(app.hits.at(-1)).toMatchObject({ ec: 'button', ea: 'select', el: 'case_filter_background_所有背景' });
  await app.press('211 会计跨申香港金融，第一轮就交的好处');
  expect(top(app)).toEqual({ routeName: 'case_study', params: { caseId: 'finance-wuilam' } });
});

/**
 * The title of a case in the prepared data, its id, and the button's text before and after the
 * case is added.
 */
const card = '三段科研，换来统计硕士的有奖录取';
const id = 'case:statistics-larkmoor';
const add = '添加到你的任务清单';
const added = '查看你的任务清单';

test('a case that was put on a checklist shows it everywhere', async () => {
  const app = await openApp({ route: 'case_study_list' });
  await app.press(card);
  app.answer('addChecklist', new Error('No connection'));
  await app.press(add);
  expect(app.text()).toContain('确认将“案例”加入清单吗？（你可以在“阅读清单”中管理任务）');
  // A failure tells the user one thing, while the success further down tells nothing.
  expect(await told(app, '确定')).toHaveLength(1);

  app.answer('addChecklist', undefined);
  // Known to be on a checklist by now, even if nothing more can be learnt.
  app.answer('getCaseChecklistInfo', new Error('No connection'));
  await app.press(add);
  expect(await told(app, '确定')).toEqual([]);
  const sent = { source_key: id, source_kind: 'kase', source_referer: 'custom', deadline: '2026-01-11T08:00:00Z' };
  // The later property replaces the exact deadline, so only the day and the first digit of the
  // hour are compared.
  expect(app.sent('addChecklist').at(-1)).toMatchObject({ ...sent, deadline: expect.stringMatching(/^2026-01-11T0/) });
  expect(app.hits).toContainEqual(expect.objectContaining({ ea: 'add_checklist', el: `case_${id}` }));
  expect(app.text()).toMatch(/\+1\n31/);
  // The '+1' is a passing sign that has to be gone two seconds later.
  await app.wait(2000);
  expect(app.text()).not.toContain('+1');

  // The list behind must have learnt of the change without being loaded anew by hand.
  await app.back();
  await app.press(added);
  const { checklistID, onDelete } = top(app)!.params as { checklistID: string; onDelete: () => void };
  expect(checklistID).toBe('checklist-1');
  // Stands for deleting the checklist on its page. The card must then stop offering it, so the
  // last press finds nothing.
  onDelete();
  await app.back();
  await expect(app.press(added)).rejects.toThrow();
});

test('a case of the entrance examination is added without a question, once there is an account', async () => {
  const app = await openApp({
    route: 'case_study',
    params: { caseId: 'gaokao-sichuan-software' },
    account: { is_trial: true },
  });
  await app.press(add);
  await logIn(app);
  // Logging in makes the app ask for the checklist once, but it does not add the case by itself;
  // that takes another press.
  expect([app.sent('getCaseChecklistInfo').length, app.sent('addChecklist')]).toEqual([1, []]);

  // The answer is held back so that the second press falls into the time of the first request.
  // Only one may be sent.
  const answer = phone.hold('addChecklist');
  await app.press(add);
  await app.wait(1000);
  await app.press(add);
  await answer();
  await app.wait(100);
  expect(app.sent('addChecklist')).toHaveLength(1);
  await app.press(added);
  expect(top(app)?.routeName).toBe('tasks');
});
