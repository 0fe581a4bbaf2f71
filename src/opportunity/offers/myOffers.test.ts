/*
 * Drives the offer screens inside the whole app and checks the requests they send, the screens
 * left open and the page views counted. A test opens a route with its params and, where needed, a
 * clock, an account or answers, and then presses and types by the visible Chinese texts, so a
 * change of wording breaks it. The requests sent to one address add up within a test, which is why
 * later checks look at index 1.
 */
import { logIn } from '../../../test/logIn';
import { openApp } from '../../../test/openApp';

const submit = '/api/offers/submit/';
// The faked time zone sits on `Date.prototype` and would otherwise reach into the tests that
// follow.
afterEach(() => jest.restoreAllMocks());

test('a new decision counts from today', async () => {
  // In China it is the next day already.
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-480);
  // 20:00 UTC on the 9th is 04:00 on the 10th with an offset of -480 minutes, so a date taken in
  // UTC would fail the check of `decision_date` below.
  const app = await openApp({
    route: 'my_offers',
    now: '2026-01-09T20:00:00Z',
    answers: { getMyOffers: new Error('No connection') },
  });
  // A list that couldn't be loaded mustn't be presented as an empty one.
  expect(app.text()).not.toContain('你的清单中没有添加留学项目');
  // Takes the error back, so that the reload brings the offers.
  app.answer('getMyOffers', undefined);
  await app.press('点击刷新');

  // The first offer belongs to an application, the second was written by hand.
  await app.press('录取');
  await app.press('有奖');
  // The application's key and the decision are all that is sent, without a date.
  expect(app.sent(submit)).toEqual([{ application_uuid: 'application-offer-01', decision: 'offer' }]);
  await app.press('候补');
  await app.press('拒信');
  // Without an application the whole record goes along, and the date is today's in local time.
  expect(app.sent(submit)[1]).toEqual({
    offer_id: 'offer-02',
    decision: 'rejected',
    decision_date: '2026-01-10',
    institute: '凯斯特湾大学',
    program: 'MSc Computer Science',
    degree: 'master',
    term: 'fall',
    note: '候补名单，要在两周内回信确认保留。',
  });
  // The cards keep their order: the first carries its new decision, and after five more lines
  // comes the second with its own, followed by the new date.
  expect(app.text()).toMatch(/有奖\n(.*\n){5}被拒\n.*2026-01-10/);
});

test('a correction keeps the date of the decision, and can take the note away', async () => {
  const app = await openApp({ route: 'my_offers', now: '2026-01-20T08:00:00Z' });
  await app.press('MSc Computer Science');
  // The institute of an existing offer is fixed, so the press opens no search and the form stays
  // on top.
  await app.press('学校');
  expect(app.screens().at(-1)).toBe('offer_editing');
  await app.type('补充说明', '');
  // The first attempt is refused: the form must stay and the toast give the service's own message.
  app.answer(submit, { error_msg: '稍后再试' });
  await app.press('提交');
  expect([app.screens().at(-1), app.toasts.at(-1)]).toEqual(['offer_editing', '稍后再试']);
  app.answer(submit, undefined);
  await app.wait(1000);
  await app.press('提交');
  // Index 0 is the refused attempt. The date is still the offer's own, although the clock says 20
  // January, and the note goes as an empty text because there was one before.
  expect(app.sent(submit)[1]).toMatchObject({
    offer_id: 'offer-02',
    decision: 'wait',
    decision_date: '2026-01-03',
    note: '',
  });
  expect(app.screens().at(-1)).toBe('my_offers');
  expect(app.text()).not.toContain('候补名单');
});

test('an offer for a programme from the lists, and one written by hand', async () => {
  const app = await openApp({ route: 'my_offers', params: { gaPrefix: 'institute_ex' } });
  const before = app.screens();
  // Goes from the list of institutes to a programme, on request by searching for the institute,
  // and ends in the form.
  async function choose(bySearch = false) {
    await app.press('报Offer');
    await app.press('去项目列表查找');
    if (bySearch) {
      await app.press('搜索你感兴趣的院校');
      await app.type('搜索你感兴趣的院校', '泰德威尔');
      await app.wait(1000);
    }
    await app.press('泰德威尔理工学院');
    await app.press('MS in Computer Science');
  }
  await choose();
  // Three steps back leave the form, the programmes and the institutes.
  for (const _ of [1, 2, 3]) await app.back();
  expect(app.screens()).toEqual(before);

  await app.wait(1000);
  await app.press('报Offer');
  await app.press('手动填报');
  expect(app.hits.at(-1)).toMatchObject({ t: 'pageview', el: 'institute_ex_offer_new' });
  await app.press('学校');
  await app.type('搜索你感兴趣的院校', '泰德威尔');
  await app.wait(1000);
  await app.press('泰德威尔理工学院');
  await app.press('项目');
  await app.press('金融学');
  await app.press('汇岚大学');
  await app.press('MSc in Finance');
  await app.press('申请学位');
  await app.press('硕士');
  await app.press('录取结果');
  await app.press('录取');
  await app.press('提交');
  // Only the term is missing, and that is enough to keep the form from being sent.
  expect(app.sent(submit)).toEqual([]);
  await app.press('学期');
  await app.press('春季');
  await app.press('日期');
  await app.type('date', '2026-02-28');
  await app.press('OK');
  await app.press('提交');
  const written = { institute: '泰德威尔理工学院', degree: 'master', decision: 'accepted' };
  // `toEqual` passes over keys that are undefined, here `offer_id` and `note`.
  expect(app.sent(submit)).toEqual([
    { ...written, program: 'MSc in Finance', term: 'spring', decision_date: '2026-02-28' },
  ]);
  // One submit closes the form and leads back to where the user began.
  expect(app.screens()).toEqual(before);

  await app.wait(1000);
  await choose(true);
  // The programme has already set the degree, so this press changes nothing, and the degree is
  // still 'master' in what is sent.
  await app.press('申请学位');
  await app.press('录取结果');
  await app.press('录取');
  await app.press('提交');
  // Term and date weren't picked this time: the one comes from the programme, the other is the day
  // on the test's clock.
  expect(app.sent(submit)[1]).toEqual({
    ...written,
    program: 'MS in Computer Science',
    term: 'fall',
    decision_date: '2026-01-10',
  });
  expect(app.screens()).toEqual(before);
});

test('what the service does not know of a programme can be filled in', async () => {
  const onSubmit = jest.fn();
  // 'bachelor' is another name for 'undergrad', while 'any' is no term to choose and leaves that
  // row open.
  const program = { instituteNameDisplay: '泰德威尔理工学院', name: 'BSc Physics', degree: 'bachelor', term: 'any' };
  const app = await openApp({ route: 'offer_editing', params: { program, onSubmit } });
  expect(app.text()).toContain('本科');
  await app.press('学期');
  await app.press('冬季');
  await app.press('录取结果');
  await app.press('面试');
  await app.press('提交');
  expect(onSubmit.mock.calls).toMatchObject([
    [{ degree: 'undergrad', term: 'winter', decision: 'interview' }, expect.any(String)],
  ]);
});

test('a guest logs in to report an offer', async () => {
  const app = await openApp({ route: 'my_offers', account: { is_trial: true } });
  expect(app.text()).toContain('请点击“报Offer”分享你的喜悦');
  // The guest is led to the log-in instead of the sheet, and afterwards the list is loaded again
  // with the account's offers.
  await app.press('报Offer');
  await logIn(app);
  expect(app.text()).toContain('MSc Data Science');
});

test('related offers come from followed tags', async () => {
  const app = await openApp({ route: 'offer_related' });
  // Without `hasFeeds` the tip is shown and no request is made.
  expect([app.text().includes('关注相关学校或专业话题后'), app.sent('offer.related_offers')]).toEqual([true, []]);
  await app.open('offer_related', { hasFeeds: true });
  expect(app.sent('offer.related_offers')).toMatchObject([{ size: 20, offset: 0, decisions: null }]);
});

test('a search for offers', async () => {
  const app = await openApp({ route: 'offer_search' });
  await app.press('金融学');
  expect(app.routes().at(-1)).toEqual({ routeName: 'offer_list', params: { fieldOfStudyKey: 'finance' } });
  await app.back();
  await app.type('搜索你感兴趣的学校、项目名', ' Data ');
  await app.wait(1000);
  // Exactly two requests: one from the list opened by field of study, one for the typed query with
  // its spaces trimmed.
  expect(app.sent('offer.search')).toMatchObject([{ field_of_study_keys: ['finance'] }, { q: 'Data' }]);
  expect(app.text()).toContain('MSc Data Science');
});

test('a search for the programme of an offer leads to its form', async () => {
  const onOfferSubmit = jest.fn();
  const app = await openApp({ route: 'program_for_offer_search', params: { onOfferSubmit } });
  await app.type('搜索专业、学校的全称或简称', 'finance');
  await app.wait(1000);
  await app.press('MSc in Finance');
  await app.press('录取结果');
  await app.press('候补');
  await app.press('提交');
  expect(onOfferSubmit.mock.calls).toMatchObject([
    [{ program: 'MSc in Finance', decision: 'wait' }, expect.any(String)],
  ]);
});

test.each([
  ['Institute', '填写学校名称', '泰德威尔', '泰德威尔理工学院'],
  ['Program', '填写项目名称', 'finance', 'MSc in Finance'],
])('the name of one %s for a form', async (searchType, field, q, name) => {
  const onSelect = jest.fn();
  const app = await openApp({ route: 'offer_item_input', params: { searchType, withNavBar: true, onSelect } });
  await app.type(field, q);
  await app.wait(1000);
  await app.press(name);
  // The form gets the bare name, not the record that was found.
  expect(onSelect).toHaveBeenCalledWith(name);
});
