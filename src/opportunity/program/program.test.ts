/*
 * Opens programme pages in a test app and checks loading, the checklist, bookmarks, corrections
 * and sharing. Many cases turn on timing: hold gives an answer that arrives only when the test
 * says so, which lets a user act while a request is still open. A new answer is set before the
 * press that asks for it, and later steps rely on the state that earlier ones left.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';
import { told } from '../../../test/told';

const top = (app: App) => app.routes().at(-1);
/**
 * Counts the exact page views, so that a page reported twice shows up as 2.
 */
const views = (app: App, page: string) => app.hits.filter(({ t, el }) => t === 'pageview' && el === page).length;
/**
 * Splitting gives one piece more than there are matches: 'a-b-a' split at 'a' has 3 pieces, so the
 * count is 2.
 */
const count = (text: string, part: string) => text.split(part).length - 1;

const institute = { slug: 'uk.thornbridge', kind: 'institute', name: 'Thornbridge', ranking: { qs: 75 } };
/**
 * Collects values that must not be taken at face value: minimums of 0 beside a description, a
 * similar programme without an id, and links that are not http.
 */
const record = {
  id: 'p1',
  basic: { name: 'MSc Banking', degree: 'master', institute },
  task: { deadline: ['2026-02-01', '2026-03-01'].map(date => ({ date, name: 'Round' })) },
  similar_programs: { items: [{ name: 'No id' }, { id: 'p2', basic: { name: 'MSc Risk', degree: 'master' } }] },
  requirement: {
    english: { ibt: { total: { min: 0 }, description: 'Not asked for' } },
    gpa: { min: 0, description: 'Any grades' },
  },
  required_doc: { ps: { requirement_tags: ['2 pages'] } },
  info: { link: 'javascript:alert(1)', admission_link: 'intent://x' },
};
const answer = { program: { get: record } };

/** An answer, and what lets it arrive. */
function hold() {
  // The executor of a promise runs at once, so arrive is already the real resolve when hold
  // returns it. The empty function only gives the variable a value before that.
  let arrive = (_: object) => {};
  const late = new Promise<object>(resolve => {
    arrive = resolve;
  });
  return { late, arrive };
}

test('a slow programme', async () => {
  const { late, arrive } = hold();
  const app = await openApp({ route: 'program', params: { programId: 'p1' }, answers: { getProgram: late } });
  // 7900 and then 100 more reach the 8000 milliseconds of Waiting, which tests both sides of the
  // limit.
  await app.wait(7900);
  expect(app.text()).not.toContain('刷新');
  await app.wait(100);
  expect(app.text()).toContain('网络状态不佳，请检查您的网络设置');
  await app.press('刷新');
  // The retry sends the same request while the first is still open. Even so, the page must later
  // appear once and count one view.
  expect(app.sent('getProgram')).toEqual([{ id: 'p1' }, { id: 'p1' }]);

  arrive(answer);
  await app.wait(1000);
  const text = app.text();
  expect(text).not.toContain('刷新');
  expect([count(text, '项目详情'), views(app, 'program_p1')]).toEqual([1, 1]);
  // Tests that ask for nothing, and addresses that lead to no web page.
  for (const absent of ['标准考试', '官方内容', '普通申请', 'No id']) expect(text).not.toContain(absent);

  // The grades have a minimum of 0, yet their description is still shown.
  await app.press('个人陈述');
  expect(app.text()).toContain('学分绩点\nAny grades');
  await app.press('有最新数据更新？');
  // To choose from are only those that have a value.
  expect([count(app.text(), '个人陈述'), count(app.text(), '学分绩点')]).toEqual([2, 1]);

  // The similar programme is opened under its own id, and coming back counts as a second view of
  // the first page.
  app.answer('getProgram', undefined);
  await app.press('MSc Risk');
  expect(top(app)).toEqual({ routeName: 'program', params: { programId: 'p2' } });
  await app.back();
  expect(views(app, 'program_p1')).toBe(2);
});

// An error offers a retry, whereas an answer whose programme is null says that the content is
// deleted.
test('a programme that fails, and one that is gone', async () => {
  const answers = { getProgram: new Error('No connection') };
  const app = await openApp({ route: 'program', params: { programId: 'p1' }, answers });
  app.answer('getProgram', { program: { get: null } });
  await app.press('点击刷新');
  expect(app.text()).toContain('该内容已被删除');
});

/** What the service says of a programme's checklists by now. */
const marks = (num_checklist: number, id?: string) => ({
  program: { get: { basic: { num_checklist, my_checklist: id ? { id } : null } } },
});

test('a deadline is chosen for the checklist', async () => {
  // The first checklist answer is held back, so that it can arrive after the user has added the
  // programme.
  const { late, arrive } = hold();
  const answers = { getProgram: answer, getProgramChecklistInfo: late };
  const app = await openApp({ route: 'program', params: { programId: 'p1' }, answers });
  await app.press('添加到你的任务清单', 1);
  await app.press('2026-03-01');
  // Set before the confirming press, so that what is read after adding already has the id 'c1'.
  // The older answer with 7 and no id arrives last and must not undo it: the checklist still opens
  // as 'c1'.
  app.answer('getProgramChecklistInfo', marks(8, 'c1'));
  await app.press('确定');
  // The chosen day is sent as its last second in UTC.
  expect(app.sent('addChecklist')).toMatchObject([
    { source_key: 'p1', source_kind: 'program', source_referer: 'custom', deadline: '2026-03-01T23:59:59Z' },
  ]);
  expect(app.hits).toContainEqual(expect.objectContaining({ ea: 'add_checklist', el: 'program_p1' }));
  // From before.
  arrive(marks(7));
  await app.wait(100);
  await app.press('查看你的任务清单', 0);
  expect(top(app)?.params).toMatchObject({ checklistID: 'c1' });
});

const params = { programId: 'larkmoor-ms-statistics' };

test('a checklist that the user deletes no longer counts', async () => {
  const app = await openApp({ route: 'program', params });
  await app.press('查看你的任务清单', 0);
  // The page hands this callback to the checklist route. Calling it here plays the part of that
  // page after a deletion.
  const { onDelete } = top(app)!.params as { onDelete: () => void };
  // Has to be in place before onDelete, which makes the programme page read its count again.
  app.answer('getProgramChecklistInfo', marks(4321));
  onDelete();
  await app.back();
  expect(app.text()).toContain('4321');
  await app.press('添加到你的任务清单', 0);
});

test('a guest logs in for the official links and finds the own bookmark', async () => {
  const app = await openApp({ route: 'program', params, account: { is_trial: true } });
  expect(app.text()).not.toContain('官方项目信息');
  await app.press('收藏');
  // A guest's press sends no bookmark but leads to the log-in. Afterwards the page shows the mark
  // that the account already has.
  expect(app.sent('editBookmark')).toEqual([]);
  await logIn(app);

  // The request itself succeeds, but its result holds an error. The user must see the service's
  // own message, and the bookmark must stay, since the next press looks for 已收藏 again.
  app.answer('editBookmark', { profile: { result: { status: 'error', error_msg: '稍后再试' } } });
  expect(await told(app, '已收藏')).toEqual(['稍后再试']);
  app.answer('editBookmark', undefined);
  expect(await told(app, '已收藏')).toEqual([]);
  await told(app, '收藏');
  expect(app.sent('editBookmark').at(-1)).toEqual({ source_id: params.programId, kind: 'program' });

  await app.press('官方项目信息');
  const uri = 'https://larkmoor.example/programmes/larkmoor-ms-statistics/';
  expect(top(app)).toEqual({ routeName: 'webview', params: { uri, session: true } });
});

test('a correction reaches the editors, and once more when the user leaves', async () => {
  const app = await openApp({ route: 'program', params });
  // Splits each report into lines and drops the spaces around the breaks, so that whole reports
  // compare as arrays.
  const sent = () => app.sent('/api/feedback/').map(({ description }) => String(description).split(/\s*\n\s*/));
  const field = '告诉小编正确信息，并做个主题标记～';
  await app.press('TOEFL');
  await app.press('有最新数据更新？');
  // With no tag and no words, pressing send sends nothing.
  await app.press('提交');
  expect(sent()).toEqual([]);
  // A second press takes a tag off again: GRE is pressed twice and IELTS once, so the report names
  // IELTS alone.
  await app.press('GRE', 1);
  await app.press('IELTS', 1);
  await app.press('GRE', 1);
  await app.type(field, '现在要 7 分');
  app.answer('/api/feedback/', new Error('No connection'));
  expect(await told(app, '提交')).toHaveLength(1);

  app.answer('/api/feedback/', undefined);
  expect(await told(app, '提交')).toEqual([]);
  const report = ['module: 标准考试', 'tags: IELTS', 'description: 现在要 7 分', ''];
  // The failed attempt counts as sent too, which is why the same report stands here twice. It also
  // shows that the input outlived the failure.
  expect(sent()).toEqual([report, report]);
  // After a success the field is gone, so typing into it has to fail.
  await expect(app.type(field, '')).rejects.toThrow();

  // The next one stays when the one before arrives late.
  const { late, arrive } = hold();
  app.answer('/api/feedback/', late);
  // Each call opens or closes the form and then lets a second pass.
  const fold = async () => {
    await app.press('有最新数据更新？');
    await app.wait(1000);
  };
  await fold();
  await app.type(field, 'GRE 不再需要');
  await app.press('提交');
  // One call closes the form and the next opens a new one, all while the report is still on its
  // way. The late answer must not close the new form, so typing still works.
  await fold();
  await fold();
  arrive({});
  await app.wait(100);
  await app.type(field, '还有一点');

  await app.back();
  // Skips the three reports sent before: the failed one, its repeat and the held one.
  expect(sent().slice(3)).toEqual([['module: 标准考试', 'tags:', 'description:', '']]);
});

// One case for each branch of ProgramDetail: a degree, and a summer school whose shared title is
// its name, a hyphen and its kind.
test.each([
  ['larkmoor-ms-statistics', '项目详情', 'Quorvane', 'opportunity-cn/larkmoor-ms-statistics'],
  [
    'tidewell-engineering-summer',
    '暑期学校详情',
    '泰德威尔工程暑期学校-暑期学校',
    'program-cn/tidewell-engineering-summer/',
  ],
])('%s is shared', async (programId, heading, title, path) => {
  const app = await openApp({ route: 'program', params: { programId } });
  expect(app.text()).toContain(heading);
  await app.press('分享');
  const [shared] = app.calls('shareboard');
  // Takes scheme and host off the link, so that only the title and the path are compared.
  expect([shared?.[0], String(shared?.[2]).replace(/^https?:\/\/[^/]+\//, '')]).toEqual([title, path]);
});
