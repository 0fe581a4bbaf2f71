/*
 * Renders the cards from raw records passed through the real models, and compares the texts,
 * pictures and destinations that come out. The clock stands still and navigation is replaced by a
 * mock, so expiry follows from the dates in the records and `opened` can list where presses led.
 * `pictures` and the presses look at the current screen, so a card has to be rendered before them.
 */
import { cleanup, fireEvent, render, screen } from '@testing-library/react-native/pure';
import type { ReactElement } from 'react';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { forgetShared } from '#/core/useShared';
import { News } from '#/data/community/News';
import { Thread } from '#/data/community/Thread';
import { CaseStudy } from '#/data/content/cases/CaseStudy';
import { Opportunity } from '#/data/content/opportunity/Opportunity';
import { Program } from '#/data/content/program/Program';
import { CaseCard, GaokaoCaseCard } from './CaseCard';
import { ChecklistAddModal } from './ChecklistAddModal';
import { NewsItemWithThumbnails } from './NewsItem';
import { OpportunityItem, OpportunityItemnew } from './OpportunityItem';
import { openProgram, ProgramItem, ProgramItemV2 } from './ProgramItem';
import { ThreadItem } from './ThreadItem';

beforeEach(() => {
  // Today is 10 January 2026: 2026-01-05 is over, 2026-02-01 still ahead. `nextTick` and
  // `queueMicrotask` stay real, so work queued through them runs without the test moving the
  // clock.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask'], now: new Date('2026-01-10T08:00:00Z') });
  jest.spyOn(NavigationService, 'navigate').mockImplementation();
  jest.spyOn(Analytics, 'sendGAIEvent').mockImplementation();
});
// The pure entry of the library doesn't unmount by itself. Shared values must go as well, since
// the threads below reuse the ids `t` and `r` and a mark left by one test would show in the next.
afterEach(async () => {
  await cleanup();
  forgetShared();
  jest.restoreAllMocks();
});

/**
 * The destinations in the order of the calls; an empty list means that nothing was opened.
 */
const opened = () => jest.mocked(NavigationService.navigate).mock.calls.map(([destination]) => destination);

/**
 * Gives the texts in the order of the tree, empty ones included, which is why callers filter them.
 */
async function read(card: ReactElement) {
  await render(card);
  return screen.root!.queryAll(({ type }) => type === 'Text').map(({ children }) => children.join(''));
}
/**
 * Images without a `uri` are dropped, so only those with an address are compared.
 */
const pictures = () =>
  screen
    .root!.queryAll(({ type }) => type === 'Image')
    .map(({ props }) => props.source?.uri)
    .filter(Boolean);

/**
 * Its end date lies before the fixed clock. Of the two labels, `hot` has a text on the card, while
 * `odd` must leave no trace.
 */
const phd = new Program({
  basic: { name: 'PhD', degree: 'opportunity', year: 2026, term: 'fall', cooperate_status: 'cooperation' },
  opportunity: { kind: ['open_phd_position'], end_date: '2026-01-05', start_time: '09:00:00', labels: ['hot', 'odd'] },
});
/**
 * Called without dates, it gives a programme with an empty list of deadlines.
 */
const master = (...dates: string[]) =>
  new Program({
    basic: { name: 'MS', degree: 'master', year: 2026, term: 'fall', institute: { slug: 'us.x', name: 'X' } },
    task: { deadline: dates.map(date => ({ date })) },
  });
const internship = new Program({ basic: { name: 'Intern', degree: 'position' }, position: { city: '杭州' } });

// Both cards get the same two deadlines in turn: `ProgramItem` passes over 2025-12-01 and names
// 2026-02-01, `ProgramItemV2` joins both.
test.each([
  [
    'a PhD position that is over',
    ProgramItem,
    phd,
    ['PhD', '2026年秋季', '申请截止时间 2026-01-05 09:00', '已过期', 'PhD直招', '合作招生', '热门'],
  ],
  [
    'the next deadline of a programme',
    ProgramItem,
    master('2025-12-01', '2026-02-01'),
    ['X', '2026 秋季', 'MS', '申请截止时间 2026-02-01 ', '硕士'],
  ],
  [
    'all its deadlines',
    ProgramItemV2,
    master('2025-12-01', '2026-02-01'),
    ['X', '2026 秋季', 'MS', '2025-12-01 / 2026-02-01截止'],
  ],
  ['no deadline', ProgramItemV2, master(), ['X', '2026 秋季', 'MS', '截止']],
  ['an internship', ProgramItem, internship, ['Intern', '杭州', '全职工作']],
])('a card shows %s', async (_, Card, program, texts) => {
  // Icon fonts keep their glyphs in Unicode's private use area; such single characters aren't
  // words and are left out of the comparison.
  const isGlyph = (text: string) => /^[\uE000-\uF8FF]$/.test(text);
  expect((await read(<Card program={program} />)).filter(text => text && !isGlyph(text))).toEqual(texts);
});

/**
 * The same shape serves for registration and event.
 */
const dates = (end_date: string, expired = false) => ({ date: { end_date, expired } });
const hall = { address: { address: { cn: '礼堂' } } };

// In the first case the event has expired but registration hasn't, so the date comes from
// registration while the place still comes from the event. The scholarship has a place on record
// that must not appear.
test.each([
  [
    'the time to register counts before that of the event',
    OpportunityItem,
    { basic: { kind: 'lecture' }, registration: dates('2026-02-01'), event: { ...hall, ...dates('2026-01-01', true) } },
    ['讲座', '2026.02.01（截止）', '礼堂'],
  ],
  ['a scholarship has no place', OpportunityItem, { basic: { kind: 'scholarship' }, event: hall }, ['奖学金']],
  [
    'a PhD position names its term and a plain date',
    OpportunityItemnew,
    {
      basic: { kind: 'phd_open_position', labels: ['招满即止'] },
      auxiliary: { phd_open_position: { enroll_term: 'fall', enroll_year: '2026' } },
      registration: dates('2026-05-01'),
    },
    ['秋季2026', '招满即止', '2026-05-01 截止'],
  ],
])('%s', async (_, Card, record, texts) => {
  expect((await read(<Card data={new Opportunity(record)} />)).filter(Boolean)).toEqual(texts);
});

/**
 * Nobody changes the like during these tests, so the 12 reaches the card unchanged.
 */
const answer = (content: object) => ({
  id: 'r',
  num_like: 12,
  content,
  author: { id: 'a', profile: { account_user: { name: 'Lin' } } },
});
/**
 * The picture is called `own` and those of the answers `first` and `second`, so the lists of
 * pictures tell whose were drawn.
 */
const question = { id: 't', title: 'Why?', content: { body: '<p>I <b>ask</b></p>', first_image: 'own' } };
const answered = { ...question, replies: [answer({ excerpt: 'So', image_list: ['first', 'second'] })] };
/**
 * No excerpt, only a picture: the case for the label in place of the text.
 */
const drawn = { ...question, replies: [answer({ image_list: ['first'] })] };

// The active look adds the thread's picture and leaves out its body; the others show the body only
// where there is no answer. With an answer, the press must lead to it.
test.each([
  [undefined, question, ['Why?', 'I ask'], ['own'], 'question'],
  ['active', question, ['Why?'], ['own'], 'question'],
  ['created', question, ['Why?', 'I ask'], ['own'], 'question'],
  ['hot', answered, ['Why?', 'Lin', 'So', '12 赞同'], ['first'], 'answer'],
  ['active', answered, ['Why?', 'Lin', 'So', '12 赞同'], ['own', 'first'], 'answer'],
  [undefined, drawn, ['Why?', 'Lin', '[图片]', '12 赞同'], [], 'answer'],
] as const)('a thread that looks %s', async (look, record, texts, images, routeName) => {
  // The check inside the mock proves the order: when the callback runs, nothing may have been
  // opened yet.
  const onPress = jest.fn(() => expect(opened()).toEqual([]));
  const thread = new Thread(record);
  expect((await read(<ThreadItem thread={thread} selectTag={look} onPress={onPress} />)).filter(Boolean)).toEqual(
    texts,
  );
  expect(pictures()).toEqual(images);
  await fireEvent.press(screen.getByText('Why?'));
  const replyID = routeName === 'answer' ? { replyID: 'r' } : {};
  // One comparison covers both counts, so a doubled callback or a second navigation fails, too.
  expect([onPress.mock.calls.length, opened()]).toEqual([1, [{ routeName, params: { threadID: 't', ...replyID } }]]);
});

test('a question of odd signs alone is drawn at once', async () => {
  // `Date` is frozen by the fake timers, so the time spent is measured on the real clock. A
  // pattern that ran to the end from each of the 100,000 signs would need about five thousand
  // million steps.
  const start = jest.getRealSystemTime();
  await read(<ThreadItem thread={new Thread({ ...question, content: { body: '<'.repeat(100_000) } })} />);
  expect(jest.getRealSystemTime() - start).toBeLessThan(1000);
});

// The excerpt is there with two pictures and gone with five, but the step from one shown picture
// to three lies between five and six, so the two limits differ.
test.each([
  [0, 0, true],
  [2, 1, true],
  [5, 1, false],
  [6, 3, false],
])('news with %i pictures show %i', async (count, shown, hasExcerpt) => {
  const thumbnails = Array.from({ length: count }, (_, at) => `p${at}`);
  const texts = await read(<NewsItemWithThumbnails data={new News({ title: 'New', excerpt: 'More', thumbnails })} />);
  expect(texts.includes('More')).toBe(hasExcerpt);
  // Three pictures in a row are requested a little narrower than a single one.
  const width = shown === 3 ? 226 : 230;
  expect(pictures()).toEqual(thumbnails.slice(0, shown).map(uri => `${uri}?x-oss-process=image/resize,w_${width}`));
});

// `whenTapped` is given both times, so only `isCard` can make the difference. The calls aren't
// reset between the presses: the single destination at the end also confirms that the first press
// added none.
test('a card opens its programme, the head of the page opens nothing', async () => {
  const program = new Program({ id: 'p', basic: { name: 'MS', degree: 'master' } });
  await render(<ProgramItem program={program} whenTapped={openProgram} isCard={false} />);
  await fireEvent.press(screen.getByText('MS'));
  expect(opened()).toEqual([]);
  await screen.rerender(<ProgramItem program={program} whenTapped={openProgram} />);
  await fireEvent.press(screen.getByText('MS'));
  expect(opened()).toEqual([{ routeName: 'program', params: { programId: 'p' } }]);
});

const applicant = (score: number, scale: number, exam = {}) => ({
  title: 'MS',
  background: { undergrad: { gpa: { score, scale }, institute: { name: 'X' } } },
  exam,
});

// A grade is rounded to two places, 3.456 to 3.46, and its scale gets one, 4 to 4.0. Zero counts
// as not given: the scale, the TOEFL total and the year of 0 don't appear.
test.each([
  [
    ['GPA：3.46/4.0', 'GRE：328', '本科 X'],
    CaseCard,
    applicant(3.456, 4, { gre: { total: 328 }, toefl: { total: 0 } }),
  ],
  [['GPA：3.46', '本科 X'], CaseCard, applicant(3.456, 0)],
  [['硕博混申', '2025'], CaseCard, { title: 'MS', application: { degree: 'mix', year: 2025 } }],
  [['省份：四川'], GaokaoCaseCard, { province: '四川', application: { year: 0 } }],
])('a case card shows %j', async (facts, Card, record) => {
  const texts = await read(<Card caseStudy={new CaseStudy(record)} withAddToChecklist={false} />);
  // Drops the title and texts of a single character, leaving the facts.
  expect(texts.filter(text => text.length > 1 && text !== 'MS')).toEqual(facts);
});

// No deadline gives undefined and a single one is taken without asking; of two, the user has to
// pick.
test.each([
  [undefined, undefined],
  [['2026-02-01'], '2026-02-01'],
  [['2026-02-01', '2026-03-01'], '2026-03-01'],
])('of the deadlines %j a checklist gets %s', async (deadlines, chosen) => {
  const add = jest.fn();
  await render(
    <ChecklistAddModal
      visible
      opportunityKind="项目"
      chekclistKind="留学清单"
      deadlines={deadlines}
      onPress={add}
      onCancel={() => {}}
    />,
  );
  // Only a second deadline makes a choice necessary. Confirming before it must not call `onPress`,
  // so the one call checked at the end is that of the second confirmation.
  if (deadlines?.[1]) {
    await fireEvent.press(screen.getByText('确定'));
    expect(add).not.toHaveBeenCalled();
    await fireEvent.press(screen.getByText(deadlines[1]));
  }
  await fireEvent.press(screen.getByText('确定'));
  expect(add.mock.calls).toEqual([[chosen]]);
});
