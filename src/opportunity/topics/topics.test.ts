/*
 * Runs the topic page and the page for adding in batches inside the whole app, with the service's
 * answers set by each test. The first test follows a guest from a failed load through each link to
 * logging in, the second a batch that is only partly added, the third the checklist state that a
 * case page shares with the batch page.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';
import { told } from '../../../test/told';

const top = (app: App) => app.routes().at(-1);

/**
 * The id doubles as the name, so a test can find the entry on screen by the same text that it
 * expects in a request.
 */
const opportunity = (id: string, end_date: string, basic = {}) => ({
  id,
  position: 1,
  opportunity: { id, basic: { name: id, degree: 'opportunity', ...basic }, opportunity: { end_date } },
});
const kase = (id: string, more = {}) => ({ id, position: 2, kase: { id, title: id, category: 'abroad', ...more } });
/**
 * Holds an institute that is null, an opportunity with an earlier end date and two entries already
 * in a checklist, so that both pages have something to leave out or treat apart.
 */
const topic = {
  title: '申请季必看',
  advertisements: [{ img_url: 'https://example.com/a.png', url: 'javascript:alert(1)' }],
  institutes: [
    { id: 'gone', position: 4, institute: null },
    { id: 'i', position: 5, institute: { slug: 'us.ridge', wikipedia: { localized_name: { cn: '山脊大学' } } } },
  ],
  opportunities: [
    opportunity('夏校', '2026-03-01'),
    opportunity('过期的讲座', '2026-01-01'),
    opportunity('已加的竞赛', '2026-03-01', { my_checklist: { id: 'c1' } }),
  ],
  kases: [kase('案例甲'), kase('案例乙', { category: 'gaokao', province: '海南', my_checklist: { id: 'c2' } })],
  threads: [{ id: 't', position: 3, thread: { id: '77', title: '怎么选校？' } }],
  tutorials: [{ id: 'tutorial:essay', position: 0, tutorial: { slug: 'essay', title: '写文书' } }],
};

// The first load fails on purpose, so the page has to recover through its refresh button before
// anything else is tried.
test('a topic leads to what it holds, and a guest logs in to add it', async () => {
  const app = await openApp({
    route: 'opportunity_topic',
    params: { slug: 'season' },
    account: { is_trial: true },
    answers: { searchTopic: new Error('No connection') },
  });
  app.answer('searchTopic', { program: { search_topic: topic } });
  await app.press('点击刷新');
  // The order follows the positions: 1, 2, 2, 3, 5, and last the tutorial, whose position is 0.
  // The s flag lets the dots run across line breaks.
  expect(app.text()).toMatch(/申请季必看.*夏校.*案例甲.*省份：海南.*怎么选校？.*山脊大学.*写文书.*批量加清单/s);

  await app.press('分享');
  const [shared] = app.calls('shareboard');
  expect([shared?.[0], shared?.[2]]).toEqual(['申请季必看', expect.stringMatching(/\/opportunity\/topic\/season$/)]);

  await app.press('advertisement');
  // The advertisement has a javascript: address, and pressing it leads nowhere: the topic stays on
  // top, and neither a web view nor another application is asked for.
  expect([top(app)?.routeName, app.calls('openQvWebView'), app.calls('openApplicationURL')]).toEqual([
    'opportunity_topic',
    [],
    [],
  ]);
  const targets = [
    ['夏校', 'program', { programId: '夏校' }],
    ['案例甲', 'case_study', { caseId: '案例甲' }],
    ['山脊大学', 'institute', { slug: 'us.ridge' }],
    ['怎么选校？', 'question', { threadID: '77' }],
    ['写文书', 'tutorial', { tutorialId: 'tutorial:essay', checklistReferer: 'theme' }],
  ] as const;
  // Each round goes back, since the next text can only be pressed on the topic page.
  for (const [text, routeName, params] of targets) {
    await app.press(text);
    expect(top(app)).toEqual({ routeName, params });
    await app.back();
  }

  await app.wait(1000);
  await app.press('批量加清单');
  // Counted before logging in, so that a higher number afterwards shows that the page has loaded
  // the topic again.
  const before = app.sent('searchTopic').length;
  await logIn(app);
  expect(app.sent('searchTopic').length).toBeGreaterThan(before);
  await app.press('批量加清单');
  expect(top(app)).toEqual({ routeName: 'custom_topic_manager', params: { slug: 'season' } });
});

test('what the service has added leaves the list, the rest stays ticked', async () => {
  const app = await openApp({
    route: 'custom_topic_manager',
    params: { slug: 'season' },
    answers: { searchTopic: { program: { search_topic: topic } } },
  });
  // Left out are the opportunity that ended in January, the two entries with my_checklist, one of
  // them known by its province, and the thread.
  expect(app.text()).not.toMatch(/过期的讲座|已加的竞赛|海南|怎么选校/);
  expect(await told(app, '加入清单')).toEqual([]);

  await app.press('写文书');
  await app.press('夏校');
  // The numbers follow the order of ticking, not that of the list: add_0 is the tutorial and
  // succeeds, add_1 is the summer school and fails.
  app.answer('addChecklist', { errors: [{}], data: { checklist_v3: { add_0: 'c3', add_1: null } } });
  expect(await told(app, '加入清单')).toHaveLength(1);
  const common = { title_0: '写文书', title_1: '夏校', source_referer_0: 'theme' };
  // The end date alone becomes a deadline at the last second of that day.
  const summerSchool = { source_kind: 'program', source_key: '夏校', deadline: '2026-03-01T23:59:59Z' };
  const suffixed = (index: number) =>
    Object.fromEntries(Object.entries(summerSchool).map(([name, value]) => [`${name}_${index}`, value]));
  // The list has exactly one request, which also shows that the earlier press, with nothing
  // ticked, sent none.
  expect(app.sent('addChecklist')).toMatchObject([
    { ...common, source_kind_0: 'tutorial', source_key_0: 'tutorial:essay', ...suffixed(1) },
  ]);
  expect(app.text()).not.toContain('写文书');

  // The summer school is still ticked: it goes first, and with the case nothing is left.
  app.answer('addChecklist', undefined);
  await app.press('全选');
  await app.wait(1000);
  await app.press('加入清单');
  expect(app.sent('addChecklist').at(-1)).toMatchObject({ ...suffixed(0), source_key_1: '案例甲' });
  // Once everything has been added the page closes by itself.
  expect(top(app)?.routeName).toBe('main_tab');
});

test('what comes back to a checklist shows it, also where the user had taken it off', async () => {
  // The page is opened with the bare id, while the topic sends it with case: in front; both must
  // be taken for the same case.
  const caseId = 'statistics-larkmoor';
  const app = await openApp({
    route: 'case_study',
    params: { caseId },
    answers: { searchTopic: { program: { search_topic: { title: '', kases: [kase(`case:${caseId}`)] } } } },
  });
  await app.press('添加到你的任务清单');
  await app.press('确定');
  await app.press('查看你的任务清单');
  // Calls what the case page handed to the checklist screen, as if the user had deleted the item
  // there.
  (top(app)!.params as { onDelete: () => void }).onDelete();
  await app.open('custom_topic_manager', { slug: 'season' });
  await app.press('全选');
  await app.press('加入清单');
  // There is no expect at the end: the last press is the check, as it needs the button that shows
  // an added case.
  await app.open('case_study', { caseId });
  await app.press('查看你的任务清单');
});
