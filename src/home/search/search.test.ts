/*
 * Drives the search screens through an opened app and checks what is shown, requested, logged and
 * navigated to. Answers are given by operation name or path, as a value, an Error or a function of
 * the variables, and can be swapped while a test runs. The helpers below open the page, submit a
 * word and reduce the recorded traffic to short lists, so an expectation can compare the whole
 * sequence, including requests that must not happen.
 */
import { type App, type AppOptions, openApp } from '../../../test/openApp';

/**
 * Serves both as the configured default word and as the name by which the tests find the field, so
 * changing it in one place only would break them.
 */
const FIELD = '计算机硕士';
const config = { get_app_search_default: FIELD, get_app_search_associational_word: [{ key: '机', words: ['机器人'] }] };

/**
 * A test's answers are merged over the default config, while other options, such as `account` or
 * `route`, replace the defaults whole because they are spread last.
 */
const open = ({ answers, ...options }: AppOptions = {}) =>
  openApp({
    route: 'home_search',
    account: { orientation_aim: 'graduate_abroad' },
    answers: { getAssociationalWords: { dynamic_config: config }, ...answers },
    ...options,
  });
const preview = (found: object) => ({ qa: { preview_search: found } });
const named = (cn: string) => ({ slug: cn, wikipedia: { localized_name: { cn } } });

const submit = async (app: App, text: string) => {
  await app.type(FIELD, text);
  await app.submit(FIELD);
};
/**
 * Keeps hits of the category 'operation' as pairs of action and label; other hits would upset the
 * order that the tests compare.
 */
const events = (app: App) => app.hits.flatMap(({ ec, ea, el }) => (ec === 'operation' ? [[ea, el]] : []));
const searched = (app: App) => app.sent('overallSearch').map(({ q }) => q);

test('a failed search shows nothing of the one before; the retry and the search key ask the same', async () => {
  const app = await open({ answers: { overallSearch: preview({ institutes: [named('江澜大学')] }) } });
  await submit(app, '江澜');
  expect(app.text()).toContain('江澜大学');
  app.answer('overallSearch', new Error('No connection'));
  await submit(app, '量子');
  expect(app.text()).not.toContain('江澜大学');
  await app.press('点击刷新');
  await app.submit(FIELD);
  // One '江澜', then three times '量子': the submit that failed, the retry button and the search key.
  // The unchanged word is asked again because its search had failed.
  expect(searched(app)).toEqual(['江澜', '量子', '量子', '量子']);
});

test('feedback on an empty result stays until it is sent, and is gone once it is cancelled', async () => {
  const app = await open({ answers: { overallSearch: preview({}), '/api/feedback/': new Error('No connection') } });
  const hint = '请说明你搜索的内容或遇到的问题，我们会尽快完善';
  await submit(app, '量子');
  await app.press('我要反馈');
  await app.type(hint, '  ');
  await app.press('提交反馈');
  // Two blanks count as no feedback, so no request goes out.
  expect(app.sent('/api/feedback/')).toEqual([]);
  await app.type(hint, ' 量子 ');
  await app.press('提交反馈');
  expect(app.toasts).toHaveLength(1);
  // The failed request leaves the form open with the text as typed, outer blanks included.
  expect(app.text()).toContain('填写反馈\n 量子 ');
  await app.back();
  expect(events(app).at(-1)).toEqual(['cancel', 'search_feedback']);

  app.answer('/api/feedback/', undefined);
  await app.wait(1000);
  await app.press('我要反馈');
  // The hint is back, so cancelling has dropped the earlier text.
  expect(app.text()).toContain(hint);
  await app.type(hint, ' 量子 ');
  await app.press('提交反馈');
  // Only the sent description is trimmed; ' 量子 ' becomes '量子'.
  expect(app.sent('/api/feedback/').at(-1)).toEqual({ issue_type: 'other', platform: 'android', description: '量子' });
  expect(app.toasts.at(-1)).toBe('提交成功');
  expect(app.text()).not.toContain('填写反馈');
});

test('of two quick searches the second one counts, and a tab opened later searches for it', async () => {
  const app = await open({
    answers: {
      overallSearch: ({ q }: { q: string }) =>
        new Promise(answer => {
          // The answer for 'a' takes 3000 ms and the later one 1000 ms, so the outdated answer
          // arrives last. The wait of 4000 ms below lets both arrive.
          setTimeout(() => answer(preview({ institutes: [named(`${q}大学`)] })), q === 'a' ? 3000 : 1000);
        }),
    },
  });
  await submit(app, 'a');
  await submit(app, ' 江澜 ');
  await app.wait(4000);
  expect(app.text()).toContain('江澜大学');
  expect(app.text()).not.toContain('a大学');

  await app.press('查看更多院校结果');
  expect(app.sent('searchInstitute')).toEqual([{ q: '江澜', institute_kind: 'institute', offset: 0, size: 20 }]);
  // The same word after a success: neither the overall nor the institute search is sent again,
  // though the submit is still logged, now under the institute tab.
  await submit(app, '江澜');
  expect(searched(app)).toEqual(['a', '江澜']);
  expect(app.sent('searchInstitute')).toHaveLength(1);
  expect(events(app).slice(-4)).toEqual([
    ['search_home_enter', 'keyword_a'],
    ['search_home_enter', 'keyword_ 江澜 '],
    ['change_Institute', 'search_home'],
    ['search_institute_enter', 'keyword_江澜'],
  ]);
  // The newest entry stands first, and texts are kept as typed, so '江澜' with and without blanks
  // are two entries.
  expect(JSON.parse(app.stored('Overall')!).map(({ text }: { text: string }) => text)).toEqual(['江澜', ' 江澜 ', 'a']);
  // This tab was not opened before, and its first request already carries the current word.
  await app.press('机会');
  expect(app.sent('getOpportunityListQuery')).toMatchObject([{ q: '江澜' }]);
  await app.press('问答');
  expect(app.sent('searchQA')).toMatchObject([{ q: '江澜' }]);
});

test('words are suggested while the user types them, and an empty field searches the default word', async () => {
  const app = await open({ storage: { Overall: '[{"kind":8,"text":"保研"}]' } });
  await app.type(FIELD, '机');
  expect(app.text()).toContain('机器人');
  // Here the field loses focus with no keyboard event before it, and the suggestions go.
  await app.blur(FIELD);
  expect(app.text()).not.toContain('机器人');

  // Who hides the keyboard wants to see them. Once the search runs, they are gone, also when the cursor leaves late.
  await app.type(FIELD, '机');
  phone.emit('keyboardDidHide', {});
  await app.blur(FIELD);
  expect(app.text()).toContain('机器人');
  await app.submit(FIELD);
  await app.blur(FIELD);
  expect(app.text()).not.toMatch(/^机器人$/m);

  await app.type(FIELD, '机');
  await app.press('机器人');
  // The first word came from the search key above; pressing a suggestion searches for it without
  // another submit.
  expect(searched(app)).toEqual(['机', '机器人']);

  await app.type(FIELD, '');
  await app.submit(FIELD);
  expect(searched(app)).toEqual(['机', '机器人', FIELD]);
  // The screen's text begins with the default word, so the field now shows what was searched.
  expect(app.text()).toMatch(RegExp(`^${FIELD}\n`));

  await app.back();
  await app.open('home_search');
  await app.press('保研');
  expect([searched(app).at(-1), events(app).at(-1)]).toEqual(['保研', ['search_home_history', 'keyword_保研']]);
});

const program = (id: string) => ({ id, basic: { name: `Programme ${id}` } });
/**
 * Holds at least one match for each kind tapped below, plus two entries that need special care: a
 * field of study marked as hidden and a tool key named 'unknown'.
 */
const everything = preview({
  field_of_study: [
    { key: 'law', name: { cn: '法学' } },
    { key: 'old', name: { cn: '旧专业' }, hide_from_list: true },
  ],
  tools_key: ['offers', 'unknown'],
  institutes: [{ ...named('江澜大学'), slug: 'cn.x' }],
  threads: [{ id: 't', title: 'Question', replies: [{ id: 'r', content: { excerpt: ' Answer ' } }] }],
  opportunities: [program('o')],
  programs: [program('p')],
  kase: [{ id: 'case:k', title: 'Case' }],
  offer: [{ id: 'f', program: 'Offer', program_key: 'p', institute_data: { ...named('Larkmoor'), slug: 'cn.y' } }],
  news: [{ id: 'n', title: 'News' }],
  count: { institutes_count: 14 },
});

test('each match opens its page', async () => {
  const app = await open({ answers: { overallSearch: everything } });
  await submit(app, 'x');
  expect(app.text()).toContain('院校（14）');
  expect(app.text()).not.toContain('旧专业');
  // Each entry holds the texts to press, the analytics label, the route and its params. The offer
  // needs two presses, card and then sheet, hence the comma. The case's id 'case:k' is expected as
  // 'k' in both label and params.
  const taps = [
    ['法学', 'fos_law', 'field_of_study', { fosKey: 'law' }],
    ['offer榜', 'toolbox_offer榜', 'offer_list', undefined],
    ['江澜大学', 'institute_in_cn.x', 'institute', { slug: 'cn.x' }],
    ['Question', 'question_t', 'question', { threadID: 't' }],
    ['Answer', 'reply_r', 'answer', { threadID: 't', replyID: 'r' }],
    ['Programme o', 'opportunity_o', 'program', { programId: 'o' }],
    ['Programme p', 'program_p', 'program', { programId: 'p' }],
    ['Case', 'case_k', 'case_study', { caseId: 'k' }],
    ['News', 'news_n', 'news_details', { id: 'n' }],
    ['Offer, 查看学校', 'institute_ex_cn.y', 'institute', { slug: 'cn.y' }],
  ] as const;
  for (const [texts, label, routeName, params] of taps) {
    for (const text of texts.split(', ')) await app.press(text);
    // Compares event and route together, so a failure shows both. Params are left out where the
    // entry has none, since the route then has no such key.
    expect([events(app).at(-1), app.routes().at(-1)]).toEqual([
      ['search_redirect', label],
      { routeName, ...(params && { params }) },
    ]);
    // Each tap must start from the results again.
    await app.back();
  }
});

test('pupils find high schools, too', async () => {
  // This account gets no case tab, which is why the button for more cases must open a separate
  // page with the word.
  const app = await open({ account: { orientation_aim: 'college_entrance_examination' } });
  expect(app.text()).not.toContain('案例');
  await submit(app, '江澜');
  await app.press('查看更多案例结果');
  expect(app.routes().at(-1)).toEqual({ routeName: 'case_study_search', params: { q: '江澜' } });
  await app.back();
  await app.press('院校');
  await app.press('高中');
  await submit(app, '中学');
  // Switching to high schools repeats the word with the other kind; the next submit asks for that
  // kind alone.
  expect(app.sent('searchInstitute').map(({ q, institute_kind }) => [q, institute_kind])).toEqual([
    ['江澜', 'institute'],
    ['江澜', 'high_school'],
    ['中学', 'high_school'],
  ]);
  // With a string, replace() drops just the first '中学', so the pattern can find a school's line
  // instead of the typed word.
  const [school] = /^.*中学$/m.exec(app.text().replace('中学', '')) ?? [];
  await app.press(school!);
  expect(app.routes().at(-1)?.routeName).toBe('high_school_database');
});

test('the search while typing leads to the searches of each kind', async () => {
  const app = await open({ route: 'overallsearch', answers: { overallSearch: everything } });
  const field = '搜索学校、专业、问答、校园机会、申请案例、录取';
  await app.press('课程');
  expect(app.routes().at(-1)?.routeName).toBe('course_search');
  await app.back();
  await app.type(field, 'x');
  await app.wait(1000);
  // Typing alone sends the search, with no submit, and asks for three matches of each kind.
  expect(app.sent('overallSearch')).toEqual([{ q: 'x', offset: 0, size: 3 }]);
  // The answer holds both, but this page leaves them out.
  expect(app.text()).not.toMatch(/News|法学/);
  await app.press('查看“x”相关的讨论');
  expect(app.routes().at(-1)).toEqual({ routeName: 'qa_search', params: { q: 'x' } });
});
