/*
 * Drives the checklist pages, the question bank and the pages next to them through a simulated
 * app: each test opens a route, presses and types by the visible text, and checks what is shown
 * and what was sent. An answer set with `app.answer` applies to requests made after it, so its
 * place among the presses matters. `phone.hold` keeps a request pending until its release is
 * called, which lets a test choose what happens while it is under way. The builders at the top
 * make the checklists that the first two tests share.
 */
import { type App, openApp } from '../../test/openApp';

/**
 * Hits without an `el` are dropped, so the last entry is the latest hit that names a view.
 */
const views = (app: App) => app.hits.map(hit => hit.el).filter(Boolean);

/**
 * Two tasks of one checklist need different keys, hence the second argument for the one that isn't
 * `t`.
 */
const task = (finished: boolean, key = 't') => ({ key, caption: 'Task', finished, kind: 'custom', memo: '' });
/**
 * The title is the bare id, while the program is called `Plan <id>`; `shown` looks for the latter.
 */
const plan = (id: string, deadline: string, tasks: object[], kind = 'program:program') => ({
  id,
  kind,
  title: id,
  deadline,
  tasks,
  created: '2026-01-01T00:00:00Z',
  source: { key: `about-${id}`, referer: 'custom', program: { id: `about-${id}`, basic: { name: `Plan ${id}` } } },
});
/**
 * Seen from 10 March, a and b are still running, c is past its deadline but has its only task
 * finished, and d and e are overdue. Having no tasks doesn't count as done: e is overdue and a is
 * under way.
 */
const plans = [
  plan('a', '2026-05-01T23:59:59Z', []),
  plan('b', '2026-04-01T23:59:59Z', [task(true), task(false, 'u')]),
  plan('c', '2026-02-01T23:59:59Z', [task(true)]),
  plan('d', '2026-03-01T23:59:59Z', [task(false)]),
  plan('e', '2026-01-01T23:59:59Z', [], 'program:position:x'),
];
/**
 * Nested as `getList` reads it, by the path `checklist_v3.list_v2.items`.
 */
const list = (items: object[]) => ({ checklist_v3: { list_v2: { items } } });
/**
 * Gives the names in their order on the screen, or null when there are none, so comparing with a
 * list also checks the sorting.
 */
const shown = (app: App) => app.text().match(/Plan \w/g);

// Tab 2 is `study_abroad`, which has three segments. Running checklists come with the nearest
// deadline first (b in April, a in May), overdue ones with the latest first (d in March, e in
// January).
test('a tab parts its checklists by how they stand, and comes back to the same segment', async () => {
  const app = await openApp({
    route: 'checklist',
    params: { initialTab: 2 },
    now: '2026-03-10T12:00:00Z',
    answers: { getList: list(plans) },
  });
  expect(app.text()).toMatch(/2 进行\n1 完成\n2 过期/);
  expect(shown(app)).toEqual(['Plan b', 'Plan a']);
  await app.press('1 完成');
  expect(shown(app)).toEqual(['Plan c']);
  await app.press('2 过期');
  expect(shown(app)).toEqual(['Plan d', 'Plan e']);
  // The tab's `my_checklist_oversea` followed by the segment's `overdue`.
  expect(views(app).at(-1)).toBe('my_checklist_oversea_overdue');

  // Counted before leaving, so that the last line can show that coming back asks exactly once more
  // and still keeps the segment.
  const asked = app.sent('getList').length;
  await app.press('查看详情', 0);
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'program', params: { programId: 'about-d' } });
  await app.back();
  expect(shown(app)).toEqual(['Plan d', 'Plan e']);
  expect(app.sent('getList')).toHaveLength(asked + 1);
});

// The service answers for each checklist by its place in the request: `change_0` belongs to
// `id_0`, `change_1` to `id_1`.
test('of several checklists those go that the service lets go; the rest stays ticked', async () => {
  const app = await openApp({
    route: 'checklist_manager',
    params: { tabKind: 'study_abroad', listStatus: 0 },
    answers: { getList: list(plans.slice(0, 3)) },
  });
  expect(app.text()).toContain('留学清单-进行');
  expect(app.sent('getList')).toEqual([{ kind: 'study_abroad', status: 'doing' }]);
  // With nothing ticked, a hint appears and no request goes out; the first `checklistDelete` below
  // is the one for a and c.
  await app.press('删除');
  expect(app.toasts.at(-1)).toBe('请至少选择一个清单');
  await app.press('全选');
  // After everything has been ticked, this press unticks b, which leaves a and c.
  await app.press('Plan b');
  // Accepts a and refuses c.
  app.answer('checklistDelete', { checklist_v3: { change_0: { status: 'ok' }, change_1: { status: 'error' } } });
  await app.wait(1000);
  await app.press('删除');
  expect(app.sent('checklistDelete')).toEqual([{ id_0: 'a', id_1: 'c' }]);
  expect(shown(app)).toEqual(['Plan b', 'Plan c']);
  app.answer('checklistDelete', { checklist_v3: { change_0: { status: 'ok' } } });
  await app.wait(1000);
  await app.press('删除');
  // Nothing was pressed in between, so c must have stayed ticked; being alone now, it moves from
  // `id_1` to `id_0`.
  expect(app.sent('checklistDelete')[1]).toEqual({ id_0: 'c' });
});

// In the task list, index 1 of the same words ticks the task and index 0 opens its editor.
test('an edit keeps the tick as it stands now, and refused words come back', async () => {
  const app = await openApp({ route: 'tasks', params: { checklistID: 'cl-larkmoor' } });
  await app.press('改第二稿个人陈述', 1);
  expect(app.sent('updateTask')[0]).toMatchObject({ task_key: 'cl-larkmoor-3', finish: true });
  await app.press('改第二稿个人陈述', 0);
  await app.type('在这里添加笔记...', '已发出');
  app.answer('updateTask', { checklist_v3: { update_task: { status: 'error', error_msg: '稍后再试' } } });
  await app.press('保存');
  await app.wait(1000);
  // The refusal's own message is shown and the editor stays open, so the typed note isn't lost.
  expect([app.toasts.at(-1), app.screens().at(-1)]).toEqual(['稍后再试', 'task_editor']);
  expect(app.text()).toContain('已发出');
  app.answer('updateTask', undefined);
  await app.press('保存');
  // Only the note was edited, yet `finish` goes along as true; sending the state from before the
  // tick would undo it.
  expect(app.sent('updateTask').at(-1)).toMatchObject({ finish: true, memo: '已发出' });
  expect(app.screens().at(-1)).toBe('tasks');
});

// The tick is still pending when the editor opens. It fails either before the note is saved or
// after the press on save, and in both cases the note must not carry the failed tick.
test.each(['before', 'after'])('a tick that fails %s its note is saved is not saved with it', async when => {
  const app = await openApp({ route: 'tasks', params: { checklistID: 'cl-larkmoor' } });
  const release = phone.hold('updateTask');
  // Tells the two requests apart by the memo: the tick has none and fails, the note has one and
  // goes through.
  app.answer('updateTask', (task: { memo?: string }) => (task.memo ? undefined : new Error('No connection')));
  await app.press('改第二稿个人陈述', 1);
  await app.press('改第二稿个人陈述', 0);
  await app.type('在这里添加笔记...', '已发出');
  // In this order the tick fails first; reversed, save is pressed while the tick is still held.
  // The array is made anew in each run, so `reverse` changing it in place does no harm.
  const steps = [release, () => app.press('保存')];
  for (const step of when === 'before' ? steps : steps.reverse()) {
    await step();
    await app.wait(1000);
  }
  expect(app.sent('updateTask').map(({ finish }) => finish)).toEqual([true, false]);
});

// Both presses fail, so the task falls back to unfinished. The three requests are the tick, its
// withdrawal and the note, which carries the service's false.
test('a tick that is taken back without a connection leaves the task as the service has it', async () => {
  const app = await openApp({ route: 'tasks', params: { checklistID: 'cl-larkmoor' } });
  const release = phone.hold('updateTask');
  app.answer('updateTask', (task: { memo?: string }) => (task.memo ? undefined : new Error('No connection')));
  await app.press('改第二稿个人陈述', 1);
  await app.press('改第二稿个人陈述', 1);
  await release();
  await app.press('改第二稿个人陈述', 0);
  await app.type('在这里添加笔记...', '已发出');
  await app.press('保存');
  await app.wait(1000);
  expect(app.sent('updateTask').map(({ finish }) => finish)).toEqual([true, false, false]);
});

// The last press tells what the list shows: a task still ticked would send false, one that came
// back unticked sends true again.
test('a reload shows which tasks have been unticked elsewhere', async () => {
  const answers = { updateTask: { checklist_v3: { update_task: { status: 'ok' } } } };
  const app = await openApp({ route: 'tasks', params: { checklistID: 'cl-larkmoor' }, answers });
  await app.press('改第二稿个人陈述', 1);
  await app.press('改第二稿个人陈述', 0);
  await app.press('保存');
  await app.wait(1000);
  await app.press('改第二稿个人陈述', 1);
  expect(app.sent('updateTask').map(({ finish }) => finish)).toEqual([true, true, true]);
});

// The offers are submitted while the settings are being opened on top. When the answer arrives,
// `my_offers` has to replace the form beneath them and leave the settings in front.
test('the own offers take the place of the form, whatever has been opened above it meanwhile', async () => {
  const app = await openApp({ route: 'tasks', params: { checklistID: 'cl-larkmoor' } });
  await app.press('管理');
  await app.press('更新录取结果');
  await app.press('录取结果');
  await app.press('录取');
  const release = phone.hold('/api/offers/submit/');
  await app.press('提交');
  await app.open('settings');
  release();
  await app.wait(1000);
  expect(app.screens()).toEqual(['main_tab', 'tasks', 'my_offers', 'settings']);
});

// The service may answer with null or with an object without an `id`; `getChecklist` turns both
// into null. The tutorial offers its checklist until that answer shows it is gone, and then offers
// to add it again.
test.each([null, {}])('what has lost its checklist on the web site can be put on one again: %j', async get => {
  const app = await openApp({
    route: 'tutorial',
    params: { tutorialId: 'tutorial:recommendation-letters' },
    answers: { getChecklist: { checklist_v3: { get } } },
  });
  await app.press('查看你的任务清单');
  expect(app.text()).toContain('该机会已从清单中删除');
  await app.back();
  expect(app.text()).toContain('添加到你的任务清单');
});

// Tab 5 is `custom`. Confirming without a title sends nothing, and the second round with a title
// sends one request.
test('a checklist of the user begins with a title', async () => {
  const app = await openApp({ route: 'checklist', params: { initialTab: 5 }, os: 'ios' });
  await app.press('自定事项');
  await app.press('确定');
  expect(app.sent('addChecklist')).toEqual([]);
  await app.wait(1000);
  await app.press('自定事项');
  await app.type('', '暑假计划');
  await app.press('确定');
  expect(app.sent('addChecklist')[0]).toMatchObject({ title: '暑假计划', source_kind: 'custom' });
  expect(app.text()).toContain('暑假计划');
});

const exam = 'https://site.test/a/exam.pdf';

test('a document is transferred once; another one of the same name is another one', async () => {
  const app = await openApp({ os: 'ios', route: 'question_bank', params: { tkKey: 'list-98' } });
  expect(app.text()).toContain('https://site.test/cms-tiku/list-98.html');
  // Reports progress and then never settles, so the page stays in its loading state: 1,782,579
  // bytes / 1,048,576 = 1.70M, and 3,565,158 give 3.40M.
  app.answer(exam, ({ tell }: { tell: (bytes: number[]) => void }) => {
    tell([1_782_579, 3_565_158]);
    return new Promise(() => {});
  });
  await app.tell(exam);
  expect(app.text()).toContain('正在下载...(1.70M/3.40M)');
  await app.back();
  // Leaving stops the transfer, and no partial file may remain that could pass for the whole
  // document.
  expect([...phone.files.keys()].filter(path => path.includes('exam'))).toEqual([]);

  // An error status has to count as a failure just like a lost connection; otherwise there would
  // be no retry button to press next.
  app.answer(exam, { status: 404 });
  await app.tell(exam);
  app.answer(exam, new Error('No connection'));
  await app.press('下载失败,请重试');
  expect(app.text()).toContain('下载失败,请重试');
  app.answer(exam, undefined);
  await app.press('下载失败,请重试');
  expect(app.text()).toContain('用其他应用打开');
  await app.press('用其他应用打开');
  expect(app.calls('open').at(-1)?.[1]).toBe('application/pdf');
  await app.back();
  await app.tell('https://site.test/b/exam.pdf');
  expect(app.text()).toContain('用其他应用打开');
  // Both addresses end in `exam.pdf` and so share one path. The simulated file holds the address
  // it came from, which proves that the second document was fetched and not taken for the first.
  expect(phone.files.get('/documents/question/exam.pdf')).toBe('https://site.test/b/exam.pdf');
});
