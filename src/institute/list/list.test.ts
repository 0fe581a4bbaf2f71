/*
 * Drives the list of institutes and its search through the whole app, and checks the last request
 * sent, the lines shown, the routes opened and the events reported. Filters are found by their
 * place in the text on screen, options by their own words. Every test opens its own app, but the
 * choices inside one test build on each other, so their order matters.
 */
import { type App, openApp } from '../../../test/openApp';

const lines = (app: App) => app.text().split('\n');
/**
 * The variables of the latest request, or undefined when none was sent. Earlier requests are not
 * looked at.
 */
const last = (app: App) => app.sent('searchInstitute').at(-1);

/**
 * Places of the filters counted from the first line under the title. A list opened with `cnKey`
 * has no filter for the area, so there the field is 0 and the ranking 1.
 */
const [area, field, ranking] = [0, 1, 2];

/** Opens one of the filters, which stand under the title, and walks down its options. */
async function choose(app: App, cell: number, ...path: string[]) {
  await app.press(lines(app)[cell + 1]!, 0);
  // Presses the last of the equal lines, since a filter's label can repeat the text of an option
  // below it. With two such lines the index is 1. The count is taken again for each option,
  // because every press changes what is shown.
  for (const option of path) await app.press(option, lines(app).filter(line => line === option).length - 1);
  // Gives the list time to send its request before the caller looks at it.
  await app.wait(1000);
}

const page = { offset: 0, size: 20 };
const openLink = async (path: string) => {
  const app = await openApp({ route: 'main_tab' });
  await app.openLink(`x-com-quorvane-adr://client/institute_list/${path}`);
  return app;
};

test('each choice decides what the list asks for and what the filters after it offer', async () => {
  const app = await openLink('usnews/us_all/-');
  expect(last(app)).toEqual({ ...page, country: 'us', ranking_key: 'usnews', include_not_ranked: false });

  const california = { country: 'us', state: '加利福尼亚州' };
  // Once a field is chosen, its own ranking key takes the place of `ranking_key`, which is then
  // not expected at all.
  const byField = (key: string) => ({
    field_of_study: 'computer_science',
    field_of_study_ranking_key: key,
    include_not_ranked: false,
  });
  const ranked = (ranking_key: string, include_not_ranked = false) => ({ ranking_key, include_not_ranked });
  const university = { country: '', china_degree: '本科' };
  const europe = 'at,be,cy,cz,dk,ee,fi,fr,de,hu,is,ie,il,it,nl,no,pl,pt,ru,es,se,ch,by,lt,si,sk,gr,li,lu,mc,mt,sn';
  // Each row starts from the state the rows before have left. The third names only a field, yet
  // still expects California from the first; the fourth goes to the whole world, which drops the
  // field and brings back `qs`. Moving or removing a row changes what the later ones must expect.
  const choices: [number, string[], object][] = [
    [area, ['加利福尼亚州'], { ...california, ...ranked('qs', true) }],
    [ranking, ['US News National 排行榜'], { ...california, ...ranked('usnews') }],
    [field, ['工学', '院校专业排名', '理学', '计算机科学'], { ...california, ...byField('quorvan') }],
    [area, ['全球大学'], { country: '', ...ranked('qs') }],
    [field, ['理学', '计算机科学'], { country: '', ...byField('global') }],
    [ranking, ['美国专排'], { country: '', ...byField('quorvan') }],
    [area, ['中国本科', '全国'], { ...university, ...ranked('cn_china15') }],
    [ranking, ['国际榜', '医药类院校排行榜'], { ...university, ...ranked('cn_yiyaolei15') }],
    [area, ['浙江'], { ...university, state: '浙江', ...ranked('cn_china15', true) }],
    [field, ['理学', '计算机科学'], { ...university, state: '浙江', ...byField('cn') }],
    [area, ['中国专科', '浙江'], { country: '', china_degree: '专科', state: '浙江', ...ranked('cn_zhuanke16', true) }],
    [area, ['欧洲大学', '全欧'], { country: europe, ...ranked('qs') }],
    [area, ['马其顿'], { country: 'mk', ...ranked('qs', true) }],
    [area, ['加拿大大学'], { country: 'ca', ...ranked('qs', true) }],
  ];
  for (const [filter, path, variables] of choices) {
    await choose(app, filter, ...path);
    // The path stands on both sides only so that a failure tells which choice it belongs to.
    expect([path, last(app)]).toEqual([path, { ...page, ...variables }]);
  }

  await app.press('院校综合排名');
  // The title and the filter's own label come first, then the two options of the opened menu.
  expect(lines(app).filter(line => line.startsWith('院校'))).toEqual([
    ...['院校排名列表', '院校综合排名'],
    ...['院校综合排名', '院校专业排名'],
  ]);
});

// A link gives ranking, area and field in this order. Parts that are not known fall back to `qs`
// and the whole world, and `cn_jr` replaces both the ranking and the field by its own ranking.
test.each([
  ['foo/zz/bar', { country: '', ranking_key: 'qs', include_not_ranked: false }],
  ['-/us/-', { country: 'us', ranking_key: 'qs', include_not_ranked: false }],
  ['times/hk/-', { country: 'hk', ranking_key: 'times', include_not_ranked: true }],
  [
    'quorvan/-/law',
    { country: '', field_of_study: 'law', field_of_study_ranking_key: 'quorvan', include_not_ranked: false },
  ],
  ['qs/cn_jr/law', { country: '', china_degree: '专科', ranking_key: 'cn_zhuanke16', include_not_ranked: false }],
])('the link institute_list/%s', async (path, variables) => {
  const app = await openLink(path);
  expect(last(app)).toEqual({ ...page, ...variables });
  // `searchedBy` writes the keys into the text of the query itself, so nothing unknown from a link
  // may turn up there. The check for the query's name comes first because the second one would
  // also pass on an empty list of calls.
  const documents = JSON.stringify(app.calls('goPostJSON'));
  expect(documents).toContain('query searchInstitute');
  expect(documents).not.toMatch(/foo|zz|bar/);
});

test('rows show their place in the chosen field, and open where the user applies', async () => {
  const app = await openApp({
    route: 'institute_list',
    params: { fosKey: 'computer_science', institute_page_defaultTab: 'entrance_channel' },
    account: { orientation_aim: 'graduate_abroad' },
    answers: {
      searchInstitute: {
        institute: {
          search: {
            items: [{ slug: 'us.x', name: 'X', field_of_study: { computer_science: { ranking: { global: 7 } } } }],
          },
        },
      },
    },
  });
  expect(lines(app).slice(-2)).toEqual(['X', '7']);
  await app.press('X');
  // The first tab comes from the route's `institute_page_defaultTab`, the second key from the
  // account's aim, `graduate_abroad`.
  const tab = { defaultTab: 'entrance_channel', entranceChannelTabKey: 'phdApplications' };
  expect(app.routes().at(-1)).toEqual({ routeName: 'institute', params: { slug: 'us.x', ...tab } });
});

// Choosing California twice reports it once. A change of field in the first list also reports the
// ranking that comes with it, while the second list reports the field alone.
test.each<[Record<string, unknown>, [number, ...string[]][], string[]]>([
  [
    { gaKind: 'institute_global' },
    [
      [area, '美国大学', '加利福尼亚州'],
      [area, '加利福尼亚州'],
      [field, '理学', '计算机科学'],
      [field, '院校综合排名'],
      [area, '亚洲大学', '日本'],
      [ranking, 'ARWU 排行榜'],
    ],
    [
      'location_美国大学_加利福尼亚州',
      ...['rank_美国专排', 'discipline_计算机科学'],
      ...['rank_QS 排行榜', 'rank_QS排名', 'discipline_院校综合排名'],
      'location_亚洲大学',
      'rank_ARWU排名',
    ],
  ],
  [
    { gaKind: 'program', cnKey: 'program_global_benke', isFromTopic: true },
    [
      [0, '理学', '计算机科学'],
      [0, '院校综合排名'],
      [1, 'ARWU 排行榜'],
    ],
    ['discipline_计算机科学', 'discipline_院校综合排名', 'rank_ARWU排名', 'rank_ARWU 排行榜'],
  ],
])('what a list with %j reports of the choices', async (params, choices, labels) => {
  const app = await openApp({ route: 'institute_list', params });
  for (const [cell, ...path] of choices) await choose(app, cell, ...path);
  const events = app.hits.filter(hit => hit.ec === 'button' && hit.ea === 'select');
  expect(events.map(hit => hit.el)).toEqual(labels.map(label => `institute_filter_${label}`));
});

test('the search tells no match from a failure, and hands over what it finds', async () => {
  const choose = jest.fn();
  const app = await openApp({
    route: 'institute_search',
    params: { searchType: 'overseas-assessment', country: 'cn', onSelectedInstitute: choose },
    answers: { searchInstitute: new Error('No connection') },
  });
  await app.type('请输入学校名称或简称', '江澜');
  await app.wait(1000);
  // A failed search must not offer the entry for other schools, or a lost connection would look
  // like a school that does not exist.
  expect(app.text()).not.toContain('其他学校');
  // Takes back the failure, so that the refresh can succeed.
  app.answer('searchInstitute', undefined);
  await app.press('点击刷新');
  expect(last(app)).toEqual({ ...page, q: '江澜', country: 'cn', include_not_ranked: true });
  await app.press('江澜大学');

  await app.type('请输入学校名称或简称', '没有这所');
  await app.wait(1000);
  await app.press('“其他学校”');
  expect(choose.mock.calls.map(([{ slug, name }]) => [slug, name])).toEqual([
    ['cn.jianglan', '江澜大学'],
    ['neither', '其他学校'],
  ]);
  // With `onSelectedInstitute` given, a choice goes to the callback and the search stays open.
  expect(app.routes().at(-1)?.routeName).toBe('institute_search');
});
