/*
 * Tests the entrance channel in two ways: most cases open the whole app on an institute's page,
 * press what a user would press and look at text, routes and requests; a few build the admission
 * models directly to check their figures. Requests are answered by operation name, so a case
 * changes the service's behaviour by giving another answer before the next press. The Chinese
 * record below is shared by the cases that need one and isn't changed by them.
 */
import { type App, type AppOptions, openApp } from '../../../test/openApp';
import { ChineseAdmission } from './ChineseAdmission';
import { UndergraduateAdmission } from './UndergraduateAdmission';

/**
 * Options are spread last, so a case that passes its own params replaces both the slug and the
 * tab.
 */
const open = (slug: string, options: AppOptions = {}) =>
  openApp({ route: 'institute', params: { slug, defaultTab: 'entrance_channel' }, ...options });
/**
 * Gives the lines strictly between the first occurrences of two texts. Both have to be on the
 * screen: a missing start counts as -1 and begins at the first line, and a missing end cuts off
 * just the last line.
 */
const between = (app: App, from: string, to: string) => {
  const lines = app.text().split('\n');
  return lines.slice(lines.indexOf(from) + 1, lines.indexOf(to));
};

const year = (year: number, num_undergrad: number, num_qualification: number) => ({
  year,
  num_undergrad,
  num_qualification,
});
/**
 * The figures are chosen for their ratios: 45 of 300 is 15%, 1 of 8 is 12.5% and rounds to 13%,
 * and 0 of 8 has to vanish from the tiles. The four policies are one more than the folded list
 * shows, and their links lack a scheme.
 */
const chinese = {
  gaokao: null,
  admissions_guide: {
    personalization_selection: ['A', 'B', 'C', 'D'].map(admissions_guide => ({
      admissions_guide,
      doc_link: `site.example/${admissions_guide}`,
    })),
  },
  student: {
    independent_recruitment: [year(2019, 30, 200), year(2020, 45, 300)],
    comprehensive_evaluation: [year(2020, 1, 8)],
    the_special_plan: [year(2020, 0, 8)],
  },
};

test('how a Chinese institute admits students', async () => {
  // The first request fails, so the case also covers recovery: the good answer is set afterwards
  // and Refresh has to fetch it.
  const answers = { InstituteAdmissionsPageQuery: new Error('No connection') };
  const app = await open('cn.abc', { language: 'en', answers });
  app.answer('InstituteAdmissionsPageQuery', { institute: { getBySlug: chinese } });
  await app.press('Refresh');
  // The policies come out in reverse order, the last of the record first, and three of them
  // precede the button that unfolds the rest.
  expect(between(app, 'Policy', 'Survey')).toEqual(['D', 'C', 'B', '展开全部']);
  await app.press('展开全部');
  expect(between(app, 'Policy', 'Survey')).toEqual(['D', 'C', 'B', 'A', '收起全部']);
  await app.press('A');
  // The link was given without a scheme and must be opened with http in front.
  expect(app.calls('openQvWebView')).toEqual([['http://site.example/A']]);

  // This tile has no action of its own, so on a Chinese institute it leads to the reservation form
  // with its label as the header.
  await app.press('科研训练');
  expect(app.hits).toContainEqual(expect.objectContaining({ ea: 'from_institute_in', el: 'intend_科研训练' }));
  expect(app.routes().at(-1)).toEqual({
    routeName: 'chinese_service_reservation_form',
    params: { headerType: '科研训练' },
  });
});

test('a swipe, and tiles that open the same part again', async () => {
  const app = await open('cn.jianglan', {
    answers: { InstituteAdmissionsPageQuery: { institute: { getBySlug: chinese } } },
  });
  await app.scrollToEnd();
  expect(app.tabs()).toEqual(['个性化选拔', '升学通道']);
  expect(between(app, '本校个性化选拔类型及录取率', '政策简章')).toEqual(['15%', '自主招生', '13%', '综合评价录取']);

  // The second round matters: by then the tab has been opened from the same tile before, and
  // pressing it must work again after a return to the home page.
  for (const _ of [1, 2]) {
    await app.press('高考招生');
    await app.press('院校主页');
    await app.press('自主招生');
    expect(app.tabs()).toEqual(['个性化选拔', '升学通道']);
    await app.wait(1000);
  }
});

test('admission ratios that cannot be told are left out', () => {
  const selections = (...the_special_plan: object[]) =>
    new ChineseAdmission({ student: { the_special_plan } }).selections;
  expect(selections()).toEqual([]);
  expect(selections(year(2020, 5, 0))).toEqual([]);
  // The row of 2019 alone would give 50%, yet the result is empty: the later row without figures
  // isn't replaced by an older one.
  expect(selections(year(2019, 5, 10), { year: 2020, num_undergrad: null, num_qualification: null })).toEqual([]);
});

test.each([
  [[600, 520], '520-600'],
  [[520, 520], '520'],
  [[300, 500, 400], '300-400'],
  [[0], '-'],
])('fees of %j read "%s"', (room_and_board, text) => {
  // The empty list of other expenses checks that a row without amounts disappears, so the one row
  // left is the one under test.
  const { fees } = new UndergraduateAdmission({
    program_data: { undergrad: { cost: { room_and_board, other_expenses: [] } } },
  });
  expect(fees).toEqual([['住宿费', text, text]]);
});

test('what applicants learn of a foreign institute; unknown figures and missing answers are left out', () => {
  // A number of 0 recommendations is unknown and left out, while false for the essay is an answer
  // and stays. 15 of 200 is 7.5%, expected as 8.
  const admission = new UndergraduateAdmission({
    undergraduate: {
      admission: {
        materials: { essay: false, num_recommendation: 0 },
        statistics: { num_accepted: 15, num_total_applied: 200, sat_math: { range_qualification: '650-750' } },
      },
    },
  });
  expect(admission.keyFacts).toEqual([]);
  expect(admission.requirements).toEqual([{ label: '是否需要essay', value: '否' }]);
  expect(admission.scores).toEqual([{ label: 'SAT数学', value: '650-750' }]);
  expect(admission.results).toEqual([
    { label: '录取人数', value: '15' },
    { label: '录取率', value: '8', unit: '%' },
  ]);
});

test('a programme is kept, unless the service refuses', async () => {
  const app = await open('us.larkmoor');
  app.answer('editBookmark', { profile: { result: { status: 'error', error_msg: '收藏已满' } } });
  await app.press('收藏项目');
  expect([app.toasts.at(-1), app.text().includes('已收藏')]).toEqual(['收藏已满', false]);
  app.answer('editBookmark', undefined);
  await app.press('收藏项目');
  expect(app.text()).toContain('已收藏');
  // One request from opening the page and one from the successful bookmark; the refused one before
  // it must not have reloaded the list.
  expect(app.sent('queryInstituteProgram')).toHaveLength(2);
  await app.press('BA in Economics');
  expect(app.routes().at(-1)).toMatchObject({ routeName: 'program' });
});

test('cases are searched by the Chinese name only', async () => {
  // Has an English name but no Chinese one, so a fallback to the English name would show up as a
  // search.
  const nameless = { institute: { getBySlug: { wikipedia: { localized_name: { cn: null, en: 'X' } } } } };
  const app = await open('us.larkmoor', { answers: { getInstituteInfo: nameless } });
  await app.press('申请案例');
  expect(app.text()).toContain('什么都没找到');
  await app.press('搜索学业资源');
  expect(app.routes().at(-1)).toEqual({ routeName: 'case_study_search' });
});

test('the programmes and offers are those of the institute', async () => {
  const app = await open('us.larkmoor', { language: 'en', account: { orientation_aim: 'undergraduate_abroad' } });
  await app.press('Masters & Ph.D. Application');
  // The degrees are those of graduateDegrees, and no search text is sent.
  expect(app.sent('searchProgram')).toMatchObject([
    { institute_slug: 'us.larkmoor', q: null, degree: ['master', 'phd'] },
  ]);
  await app.press('Offer');
  // The Chinese name is searched although the app runs in English.
  expect(app.sent('search')).toMatchObject([{ q: '拉克穆尔大学' }]);
});

test('the steward is one press away for guests too; what they keep takes an account', async () => {
  const app = await open('us.larkmoor', { account: { is_trial: true } });
  await app.wait(2000);
  await app.press('需要更多资源？');
  expect(app.screens()).toEqual(['main_tab', 'institute', 'guanjia_info']);
  await app.back();
  await app.press('收藏项目');
  // A guest is sent to log in, and nothing may reach the service before that.
  expect([app.routes().at(-1)?.routeName, app.sent('editBookmark')]).toEqual(['auth_flows', []]);
});
