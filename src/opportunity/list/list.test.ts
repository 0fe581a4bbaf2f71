/*
 * Drives the opportunity list in a whole app, pressing buttons by their text, and checks both the
 * rows on screen and the search variables sent. Answers are set per query and can be changed
 * midway, so failures, late pages and new choices can be put in any order.
 */
import { type App, type AppOptions, openApp } from '../../../test/openApp';

/**
 * `options` is spread last, so `params` given there replace the whole object and must name the
 * kind again.
 */
const open = (opportunityKindKey: string, options: AppOptions = {}) =>
  openApp({ route: 'opportunity_list', params: { opportunityKindKey }, ...options });
const SEARCH = 'getOpportunityListQuery';
const asked = (app: App) => app.sent(SEARCH);
/** A second press of the same button needs a second to pass. */
async function choose(app: App, ...path: string[]) {
  await app.wait(1000);
  for (const text of path) await app.press(text);
}

/** Up to eight rows whose names tell which request has brought them. */
const page = (name: string, count: number, offset = 0) => ({
  opportunity: {
    search: {
      items: Array.from({ length: Math.min(8, count - offset) }, (_, index) => {
        // Numbers run on across pages: `row` with 9 in all gives `row 0` to `row 7`, and at offset
        // 8 the single `row 8`.
        const id = `${name} ${offset + index}`;
        return { basic: { id, kind: 'activity', name: { cn: id } } };
      }),
      page_info: { count },
    },
  },
});
/**
 * `match` gives null when nothing fits, hence the empty list.
 */
const names = (app: App) => app.text().match(/\w+ \d+$/gm) ?? [];

const at = (gps: object | null) => ({ account: { tags: [], institute: { slug: 'cn.x', info: { gps } } } });

test('sorting by distance needs the place of the institute', async () => {
  const lost = await open('activity', at(null));
  // The first text is the sort now in force, which is the menu's button; the second is the option.
  // The next choice therefore starts from the new title.
  await choose(lost, '最新发布', '距离最近');
  expect(lost.text()).toContain('需要打开手机定位，发现周围学业机会');
  expect(lost.text()).not.toContain('金麓艺术学院');
  // Just the load at the opening: without a place the sort sends nothing.
  expect(asked(lost)).toHaveLength(1);
  await choose(lost, '距离最近', '最热');
  expect(lost.text()).toContain('金麓艺术学院');
  expect(asked(lost)[1]).toMatchObject({ order_by: 'hot', offset: 0 });
  expect(asked(lost)[1]).not.toHaveProperty('lat');

  const place = { lat: 31.03, lon: 121.43 };
  const app = await open('activity', at(place));
  await choose(app, '最新发布', '距离最近');
  await app.press('分享');
  // The link leaves out the sort by distance but keeps the kind.
  expect(app.calls('shareboard')[0]?.[2]).toMatch(/\/opportunity-cn\/list\/\?kind=activity$/);
  await choose(app, '距离最近', '最新发布');
  // The first request, from the opening, is skipped. The place goes along even after the order is
  // back to `created`.
  expect(asked(app).slice(1)).toMatchObject([
    { order_by: 'nearby', ...place },
    { order_by: 'created', ...place },
  ]);
});

test('pages follow drags as far as the count says; a failed one can be asked for again', async () => {
  const app = await open('activity', { answers: { [SEARCH]: new Error('No connection') } });
  // A failure must not look like an empty result.
  expect(app.text()).not.toContain('暂无机会');
  app.answer(SEARCH, ({ offset }: { offset: number }) => page('row', 9, offset));
  await app.press('点击刷新');
  expect(names(app)).toHaveLength(8);
  await app.scrollToEnd();
  // With 9 rows of 9 loaded, this second drag must send nothing.
  await app.scrollToEnd();
  expect(names(app)).toHaveLength(9);
  expect(asked(app).map(({ offset }) => offset)).toEqual([0, 0, 8]);
});

test('a page that comes after another choice is dropped', async () => {
  const app = await open('activity', { answers: { [SEARCH]: page('old', 20) } });
  // The promise runs its callback at once, so `late` is the real resolver by the time it is called
  // below.
  let late = (_: object) => {};
  app.answer(SEARCH, new Promise<object>(resolve => (late = resolve)));
  await app.scrollToEnd();
  app.answer(SEARCH, page('new', 2));
  await choose(app, '筛选', '大二');
  // The first page and the one still pending; a mark in the folder sends nothing until it is
  // confirmed.
  expect(asked(app)).toHaveLength(2);
  await app.press('确定');
  // Answers the drag made before the new choice; none of its rows may join the new ones.
  late(page('old', 20, 8));
  await app.wait(1000);
  expect(names(app)).toEqual(['new 0', 'new 1']);
  expect(asked(app)[2]).toMatchObject({ offset: 0, grade: ['sophomore'] });
});

test('what is marked in the drawer counts from the next load on, not from the next page', async () => {
  const app = await open('home_lecture', {
    params: { opportunityKindKey: 'home_lecture', pullToRefresh: true },
    answers: { [SEARCH]: page('row', 20) },
  });
  // Pressing the backdrop closes the drawer without applying, yet the mark stays in the filters.
  await choose(app, '筛选', '理学', 'backdrop');
  await app.scrollToEnd();
  await app.pull();
  await app.press('Online');
  const field_of_study = expect.arrayContaining(['mathematics']);
  // Four requests exactly: the opening, the second page still without the field, then the pull and
  // the online switch, both with it.
  expect(asked(app)).toMatchObject([
    { field_of_study: null, kind: ['lecture'] },
    { field_of_study: null, offset: 8 },
    { field_of_study, offset: 0 },
    { field_of_study, offset: 0, address: 'online' },
  ]);
  await choose(app, '筛选', '重置');
  // Resetting the drawer clears its own filters; the online switch is outside it and stays on.
  expect(asked(app)[4]).toMatchObject({ field_of_study: null, address: 'online' });
});
