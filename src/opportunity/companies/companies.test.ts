/*
 * Drives the company screens through the running app and checks what is shown, which requests go
 * out and which routes open. Replies are set by request name, either when the app opens or later
 * with `app.answer`, and have to be in place before the press that triggers the request. Setting
 * one to `undefined` withdraws it, after which the tests rely on sample data such as the company
 * 云渚数据.
 */
import { type App, openApp } from '../../../test/openApp';

const top = (app: App) => app.routes().at(-1);
/**
 * Keeps the labels of page views that begin with `company`, so that views of other screens opened
 * on the way don't count. An empty array makes `flatMap` drop a hit, and `?? ''` covers hits
 * without a label.
 */
const views = (app: App) => app.hits.flatMap(({ t, el }) => (t === 'pageview' && /^company/.test(el ?? '') ? el : []));
const shareLinks = (app: App) => app.calls('shareboard').map(([, , link]) => link);
const OPENINGS = 'getOpportunityListQuery';
const opening = { basic: { id: 'o1', kind: 'lecture', name: { cn: '开放日' } } };
const openings = { opportunity: { search: { items: [opening], page_info: { count: 1 } } } };

test('companies are found by their industry', async () => {
  const parts = Array.from({ length: 20 }, (_, index) => ({ key: `part${index}`, name: { cn: `门类${index}。` } }));
  const app = await openApp({
    route: 'industry_list',
    answers: { getIndustries: { institute: { search_industries: { items: parts } } } },
  });
  await app.press('综合企业集团');
  expect(app.text()).toMatch(/^综合企业集团公司/);
  // This industry has no parts, so one press leads to its companies, and the request carries its
  // `whole` key, not the `industry_` one.
  expect(app.sent('searchCompany')).toEqual([{ industries: ['integrated_enterprise_groups'], offset: 0, q: null }]);
  await app.back();

  await app.press('农业');
  expect(top(app)?.params).toEqual({ categoryKey: 'industry_agriculture', name: '农业' });
  await app.scrollToEnd();
  // Still one request after scrolling past twenty parts: the list takes the first answer as
  // complete.
  expect(app.sent('getIndustries')).toEqual([{ categoryKey: 'industry_agriculture' }]);
  app.answer('getIndustries', undefined);
  await app.open('industry_list', { categoryKey: 'industry_informationtechnology' });
  await app.press('互联网与软件');
  await app.press('云渚数据');
  expect(top(app)).toEqual({ routeName: 'company_detail', params: { slug: 'company.yunzhu' } });
});

test('a search is remembered as soon as it runs', async () => {
  const app = await openApp({ route: 'company_search' });
  const field = '搜索公司的关键词';
  await app.type(field, '云渚');
  // The search runs within this second without being submitted, and that is enough to store the
  // text.
  await app.wait(1000);
  expect(app.sent('searchCompany')).toEqual([{ industries: null, offset: 0, q: '云渚' }]);
  expect(app.text()).toContain('2000人以上');
  await app.type(field, '');
  // Emptying the field brings back the history, which now ends with the text just searched.
  expect(app.text()).toMatch(/清空搜索历史\n云渚$/);
  await app.press('云渚');
  expect(app.sent('searchCompany')).toHaveLength(2);
});

test('a company without openings opens with what is known of it', async () => {
  const app = await openApp({
    route: 'company_detail',
    params: { slug: 'a' },
    answers: {
      getInstituteCompany: {
        institute: {
          item: {
            slug: 'a',
            name: '甲公司',
            company: { num_employees: 0, industries_data: [{ name: { cn: '软件' } }, { name: { cn: '银行' } }] },
            info: { phone: '（021）1（2）' },
          },
        },
      },
    },
  });
  // `tabs` gives the selected tab. No reply with openings is set, so the page settles on the
  // information.
  expect(app.tabs()).toEqual(['公司信息']);
  // The end anchor proves that facts without a value leave no row: zero employees give no size.
  expect(app.text()).toMatch(/公司信息\n类型\n软件 银行\n电话\n（021）1（2）$/);
  expect(views(app)).toEqual(['company_job']);
  await app.press('电话');
  // A string pattern replaces the first match only, so the first pair of brackets becomes narrow
  // and the second stays wide.
  expect(app.calls('openApplicationURL')).toEqual([['tel://(021)1（2）']]);

  app.answer(OPENINGS, openings);
  await app.press('在招职位');
  expect(app.text()).toContain('开放日');
  await app.press('公司信息');
  // The first view comes from opening the page, the other two from the two presses.
  expect(views(app)).toEqual(['company_job', 'company_job', 'company_briefintro']);
  // Two requests, because turning back to the openings mounts their list again.
  expect(app.sent(OPENINGS)).toMatchObject([{ institute_slug: 'a' }, { institute_slug: 'a' }]);

  await app.press('分享');
  expect(shareLinks(app)).toEqual([expect.stringMatching(/[^/]\/company\/a$/)]);
  await app.press('意见反馈');
  expect(top(app)).toEqual({ routeName: 'feedback', params: { defaultValue: '甲公司' } });
});

// The openings list depends on both requests, and the failure of either starts the page on the
// information.
test.each([OPENINGS, 'getFilters'])('without an answer to %s the company can still be read', async request => {
  const app = await openApp({
    route: 'company_detail',
    params: { slug: 'company.yunzhu' },
    answers: { [request]: new Error('No connection') },
  });
  expect(app.tabs()).toEqual(['公司信息']);
  await app.press('在招职位');
  expect(app.text()).toContain('点击刷新');
  // This has to come before the next line: when `request` is the openings query itself, the
  // reverse order would withdraw the openings just set.
  app.answer(request, undefined);
  app.answer(OPENINGS, openings);
  await app.press('点击刷新');
  expect([app.tabs(), app.text().includes('开放日')]).toEqual([['在招职位'], true]);
});

// A company can be gone in two ways: no item at all, or an item whose slug is null, which `load`
// turns into null.
test.each([null, { slug: null, name: null }])('a company that is gone, as %j', async item => {
  const answers = { getInstituteCompany: { institute: { item } } };
  const app = await openApp({ route: 'company_detail', params: { slug: 'nobody' }, answers });
  expect(app.text()).toBe('公司详情\n该内容已被删除');
  // The press fails because there is no share button without a loaded company.
  await expect(app.press('分享')).rejects.toThrow();
});
