/*
 * Runs the guide list and the guide page in the whole app against canned answers, and checks the
 * visible lines, the requests sent and the page views counted. Small builders make categories,
 * guides and one full record, which the tests override field by field. The answers are set before
 * the step that asks for them, so the order of `answer`, `press` and `wait` matters.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';

const lines = (app: App) => app.text().split('\n');
/**
 * Returning an empty array makes `flatMap` drop the hit, so only page views whose name starts with
 * `lxtutorial` remain.
 */
const views = (app: App) =>
  app.hits.flatMap(({ t, el }) => (t === 'pageview' && /^lxtutorial/.test(el ?? '') ? el : []));

const category = (key: string) => ({ key, title: { cn: `类${key}` }, description: { cn: '' } });
/**
 * The first letter of the slug is the category key, so `x1` belongs to `x`. Each further argument
 * makes one step with that picture.
 */
const brief = (slug: string, ...images: string[]) => ({
  slug,
  title: slug,
  category_key: slug[0],
  steps: images.map(image_url => ({ image_url })),
});
/**
 * The guides of `x` are not next to each other, so the expected lines hold only if they are
 * grouped by key. Category `z` has none and must still show its title.
 */
const all = {
  categories: [category('x'), category('y'), category('z')],
  tutorials: [brief('x1', '', 'P'), brief('y1'), brief('x2')],
};

test('the first category is open, and all are asked for once', async () => {
  // An answer without categories counts as nothing and is not kept, so the list asks again when it
  // opens.
  const empty = { tutorial: { all: { categories: [], tutorials: [] } } };
  const app = await openApp({ route: 'qa_home', answers: { getTutorials: empty } });
  await app.press('指南');
  app.answer('getTutorials', { tutorial: { all } });
  await app.open('tutorial_list');
  expect(lines(app).slice(1)).toEqual(['类x', 'x1', 'x2', '类y', '类z']);
  await app.press('类y');
  await app.press('类z');
  expect(lines(app).slice(1)).toEqual(['类x', 'x1', 'x2', '类y', 'y1', '类z']);
  // Opening the list again folds `y` once more, as the folding belongs to the screen and not to
  // the data.
  await app.open('tutorial_list');
  expect(lines(app).slice(1)).toEqual(['类x', 'x1', 'x2', '类y', '类z']);
  // One request got the empty answer and one the full answer; the last opening uses what was kept.
  // The empty list adds no page view, since the view is counted inside the loaded content.
  expect(app.sent('getTutorials')).toHaveLength(2);
  expect(views(app)).toEqual(['lxtutorial_list', 'lxtutorial_list']);
  await app.press('x2');
  expect(app.routes().at(-1)?.params).toEqual({ tutorialId: 'tutorial:x2', title: 'x2' });
});

/**
 * Step A has a picture but no text and must vanish entirely. Step B has text with a `*` inside,
 * which shows that bullets are replaced anywhere in a text.
 */
const x2 = {
  slug: 'x2',
  title: 'x2',
  summary: { plain: '简短', content: '<p>简短</p>' },
  steps: [
    { title: 'A', plain: '', image_url: 'P' },
    { title: 'B', plain: '做*这个', image_url: '' },
  ],
  tips: { plain: '小心' },
  checklist: [{ title: '护照' }, { title: '签证' }],
  my_checklist: null,
};
/**
 * A null `record` passes through `&&` and becomes the answer itself, which stands for a guide that
 * does not exist. An object replaces single fields of `x2`.
 */
const open = (record: object | null = {}, account = {}) =>
  openApp({
    route: 'tutorial',
    params: { tutorialId: 'x2', checklistReferer: 'theme' },
    account,
    answers: { getTutorialQuery: { tutorial: { get: record && { ...x2, ...record } } } },
  });
const add = '添加到你的任务清单';

test('a guide is read, shared and put on the checklist once', async () => {
  const app = await open();
  expect(lines(app)).toEqual(['x2', '概述', '简短', 'B', '做• 这个', 'Tips', '小心', '清单', '• 护照', '• 签证', add]);
  expect([app.sent('getTutorialQuery'), views(app)]).toEqual([[{ id: 'tutorial:x2' }], ['lxtutorial_tutorial:x2']]);
  await app.press('分享');
  const [title, words, link] = app.calls('shareboard')[0]!;
  expect([title, words, link]).toEqual(['微课程: x2', '简短', 'https://site.test/tutorial-cn/tutorial:x2/']);

  await app.press(add);
  app.answer('addChecklist', new Error('Offline'));
  await app.press('确定');
  // After the failure the bar still offers to add the guide, and the user has been told once.
  expect([lines(app).includes(add), app.toasts.length]).toEqual([true, 1]);
  app.answer('addChecklist', { checklist_v3: { add: 'c7' } });
  // This is what the bar reads after adding; the id in it turns the button into the one that opens
  // the checklist.
  app.answer('getTutorialChecklistInfo', { tutorial: { get: { my_checklist: { id: 'c7' }, num_checklist: 1 } } });
  await app.wait(1000);
  await app.press(add);
  await app.press('确定');
  expect(app.sent('addChecklist').at(-1)).toMatchObject({
    source_key: 'tutorial:x2',
    source_kind: 'tutorial',
    source_referer: 'theme',
  });
  await app.wait(1000);
  await app.press('查看你的任务清单');
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'tasks', params: { checklistID: 'c7' } });
});

test.each<[record: object, shown: string[]]>([
  [{}, ['概述', '简短', 'B', '做• 这个', '登录', '查看全部内容']],
  [{ steps: [] }, ['概述', '简短', 'Tips', '小心', '清单', '• 护照\n• 签证', '登录', '查看全部内容']],
  [{ steps: x2.steps.toReversed() }, ['概述', '简短', 'B', '做• 这个']],
])('what a guest reads of %j', async (record, shown) => {
  // The first case cuts five parts to three, of which the empty A is not drawn. Without steps the
  // checklist is third and gets the veil. With the steps reversed, A is third, so neither it nor
  // its prompt is drawn.
  const app = await open(record, { is_trial: true });
  expect(app.text()).toBe(['x2', ...shown, add].join('\n'));
});

test('a guest who logs in on the page reads on, and adds nothing twice', async () => {
  const app = await open({}, { is_trial: true });
  await app.press(add);
  // The account turns out to have the guide on its list already, so after logging in the bar must
  // open it instead of adding it.
  app.answer('getTutorialChecklistInfo', { tutorial: { get: { my_checklist: { id: 'c1' }, num_checklist: 1 } } });
  await logIn(app);
  expect(lines(app).slice(-2)).toEqual(['• 签证', '查看你的任务清单']);
});

test('an unknown guide is not there', async () => {
  const app = await open(null);
  expect(lines(app)).toEqual(['该内容已被删除']);
});
