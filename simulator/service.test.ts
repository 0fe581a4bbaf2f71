/*
 * Checks the simulated service from outside, by sending it GraphQL documents and posts and
 * comparing what comes back. Most tests get a new Service from `start`, with its own world, marks
 * and login, so a change made in one test doesn't reach the next. Within a test the order of calls
 * matters, since later answers depend on earlier changes. The remaining tests check `select` on
 * plain data, the record files against each other, and the cast that `createWorld` builds.
 */
import { select } from './answers';
import { files } from './records';
import { type Change, Service } from './service';
import { createWorld } from './world';

/**
 * The clock stands still at this moment, so the dates expected below can be written out in full.
 */
const now = Date.parse('2026-01-10T08:00:00Z');

/**
 * Without an argument the main person of the cast is logged in. With `null` nobody is, and `me` is
 * the guest without a token. A record stands for what the phone knows of its account.
 */
function start(account?: Record<string, unknown> | null) {
  const service = new Service({ language: () => 'cn', now: () => now, account });
  const ask = (query: string, variables: Record<string, unknown> = {}) =>
    service.answer({ path: '/graphql', params: { query, variables } }) as {
      data: unknown;
      errors?: { message: string }[];
    };
  // Returns the bare answer of a record, without the `data` and `errors` that `ask` gets.
  const post = (path: string, params: Record<string, unknown>) => service.answer({ path, params });
  return { service, ask, post };
}

test('answers what a document selects', () => {
  const { ask } = start();
  const document = `
    query find($size: Int = 1, $offset: Int, $brief: Boolean!) {
      qa {
        found: search(tags: "cn.jianglan", order_by: "hot", size: $size, offset: $offset) {
          rows: items { ...card title @skip(if: $brief) replies(size: 1) { id } }
          page_info { count }
        }
        missing: get(id: "nothing") { id }
      }
    }
    fragment card on Thread { id author { id } ... on Thread { author { profile { uuid } } } }`;
  const row = (id: string, author: string, reply: string) => ({
    id,
    author: { id: author, profile: { uuid: author } },
    replies: [{ id: reply }],
  });
  // No size is given, so the default of 1 cuts the list to one row, while `count` still tells the
  // 2 that were found. An unknown id gives null, not an error.
  expect(ask(document, { brief: true })).toEqual({
    data: { qa: { found: { rows: [row('q01', 'zhou-yuan', 'q01a1')], page_info: { count: 2 } }, missing: null } },
  });
  // Of the 2 threads found, offset 1 leaves one, though the size would allow 5.
  expect(ask(document, { brief: true, offset: 1, size: 5 })).toMatchObject({
    data: { qa: { found: { rows: [row('q14', 'zhou-yuan', 'q14a1')] } } },
  });
});

// Each document must give exactly one error, with exactly this text: `toMatchObject` also compares
// the length of the list. The rows without a third entry run with no variables.
test.each<[document: string, message: string, variables?: Record<string, unknown>]>([
  ['{ qa { get(id: "q01") { id }', 'Syntax Error: Expected Name, found <EOF>.'],
  ['{ qa { get(id: "q01") { ...card } } }', 'Unknown fragment "card".'],
  ['{ qa { get(id: $id) { id } } }', 'Variable "$id" is not defined.'],
  ['query ($id: String!) { qa { get(id: $id) { id } } }', 'Variable "$id" of type "String!" got no value'],
  [
    'query ($size: [Int]) { qa { search(size: $size) { items { id } } } }',
    'Variable "$size" of type "[Int]" got "2"',
    { size: '2' },
  ],
  ['{ qa { get(id: "q01") { id } } }', 'Variable "$size" is not declared', { size: 2 }],
  ['{ qa { get(id: "q01") { author } } }', 'Field "qa.get.author" needs a selection of subfields'],
  ['{ qa { get(id: "q01") { title { cn } } } }', 'Field "qa.get.title" has no subfields'],
])('names the fault of %s', (document, message, variables = {}) => {
  expect(start().ask(document, variables).errors).toMatchObject([{ message }]);
});

test('tells once which samples are missing, and lets unknown changes succeed', () => {
  // Keeps the warnings out of the test's output and counts them for the checks below.
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { ask } = start();
  const { data } = ask('{ qa { search(size: 2) { items { colour } } } weather { today { sun } } }');
  expect(data).toEqual({ qa: { search: { items: [{ colour: null }, { colour: null }] } }, weather: { today: null } });
  // Both items lack `colour`, yet one warning comes, because the path holds no index and the
  // service remembers the paths it has told. Nothing is told of `sun`, since its parent is already
  // null.
  expect(warn.mock.calls).toEqual([['No sample for qa.search.items.colour'], ['No sample for weather.today']]);
  expect(ask('mutation { weather { change(sun: true) { status error_msg } } }')).toEqual({
    data: { weather: { change: { status: 'ok', error_msg: '' } } },
  });
  // The count runs over both requests, so still 2 means that the unknown mutation succeeded
  // without a warning.
  expect(warn).toHaveBeenCalledTimes(2);
  warn.mockRestore();
});

test('selects from given data, by the names of the answer or of the fields', () => {
  const document = 'query ($id: ID) { offer { first: get(id: $id) { id note } last: get { id } } }';
  const given = { offer: { first: { id: '1', secret: true }, get: { id: '2' } } };
  // `first` is found under its alias; `last` isn't in the data, so its value comes from the field
  // name `get`. A selected field that is lacking becomes null, and `secret` is dropped because
  // nobody selected it.
  expect(select(document, {}, given)).toEqual({ offer: { first: { id: '1', note: null }, last: { id: '2' } } });
  expect(() => select('{ offer { get(id: $id) { id } } }', {}, given)).toThrow('"$id" is not defined');
});

// Keeps the second and later occurrences of a name, so a failure lists the names that clash.
test('no two record files answer the same', () => {
  const names = files.flatMap(file => Object.keys(file));
  expect(names.filter((name, index) => names.indexOf(name) !== index)).toEqual([]);
});

test('knows who is logged in', () => {
  const { service, ask } = start(null);
  const me = () => ask('{ profile { me { uuid is_trial phone orientation_aim } } }').data;
  expect(service.hasToken()).toBe(false);
  service.loginAsTrial();
  expect(me()).toMatchObject({ profile: { me: { uuid: 'guest', is_trial: true } } });

  expect(service.login({ phone: '12000000002', password: 'wrong' })).toBe('forbidden');
  expect(service.login({ phone: '12000000002', password: 'blue-desk-44' })).toBe('success');
  expect(me()).toMatchObject({ profile: { me: { uuid: 'zhou-yuan', is_trial: false, phone: '12000000002' } } });

  const anna = { email: 'anna@mail.example', name: 'Anna', password: 'a' };
  // The name belongs to someone in the cast. A refused registration adds nobody, so the same email
  // works in the next call.
  expect(service.register({ ...anna, name: '林知夏' })).toBe('failure-name');
  expect(service.register(anna)).toBe('success');
  ask('mutation { profile { set_user_orientation(aim: "career") { status } } }');
  service.logout();
  expect(service.hasToken()).toBe(false);
  // By now both the email and the name are taken; the email is checked first and decides the
  // answer.
  expect(service.register(anna)).toBe('failure-email');
  expect(service.login(anna)).toBe('success');
  // The aim was stored with the person, not with the login, so it outlasts the logout.
  expect(me()).toMatchObject({ profile: { me: { is_trial: false, phone: null, orientation_aim: 'career' } } });
});

test("takes the account's details from the phone until the user changes them", () => {
  // The null aim must replace that of the person, as defaults step in only for undefined.
  // `can_debug` is no field that users change, so it is kept apart in `details`.
  const { ask } = start({ uuid: 'u2', orientation_aim: null, can_debug: true });
  const document = '{ profile { me { uuid can_debug orientation_aim } } }';
  expect(ask(document).data).toEqual({ profile: { me: { uuid: 'u2', can_debug: true, orientation_aim: null } } });
  ask('mutation { profile { set_user_orientation(aim: "career") { status } } }');
  expect(ask(document).data).toEqual({ profile: { me: { uuid: 'u2', can_debug: true, orientation_aim: 'career' } } });
});

test('keeps what users change', () => {
  const { ask, post } = start();
  const state = () =>
    ask(`{
      qa {
        tag_get(tag: "考研") { is_followed_2 }
        reply_get(id: "q05", reply_id: "q05a2") { replies { liked num_like comments { content { excerpt } author { id } } } }
      }
      news { get(id: "news-charter") { collected } }
      message { num_unread }
    }`).data;
  const before = state();
  post('/api/follow/', { kind: 'tag', entity_id: '考研' });
  post('/api/reply/like/', { thread_id: 'q05', reply_id: 'q05a2' });
  post('/api/go/post/', { path: '/messaging/conversation_read', from_user: 'gu-beichuan', to_user: 'lin-zhixia' });
  ask('mutation { profile { result: add_bookmark_2(source_id: "news-charter", kind: "news") { status } } }');
  const comment = post('/api/comment/add/', { thread_id: 'q05', reply_id: 'q05a2', body: '谢谢' });
  expect(state()).toEqual({
    qa: {
      tag_get: { is_followed_2: true },
      reply_get: {
        replies: [
          { liked: true, num_like: 29, comments: [{ content: { excerpt: '谢谢' }, author: { id: 'lin-zhixia' } }] },
        ],
      },
    },
    news: { get: { collected: true } },
    message: { num_unread: 4 },
  });

  post('/api/unfollow/', { kind: 'tag', entity_id: '考研' });
  post('/api/reply/like_delete/', { thread_id: 'q05', reply_id: 'q05a2' });
  ask('mutation { profile { result: remove_bookmark_2(source_id: "news-charter", kind: "news") { status } } }');
  post('/api/comment/delete/', { thread_id: 'q05', reply_id: 'q05a2', comment_id: (comment as { id: string }).id });
  // Each change is undone by its counterpart, except that a conversation once read stays read.
  expect(state()).toEqual({ ...(before as object), message: { num_unread: 4 } });
});

test('another service takes over all that was changed, and who was there', () => {
  const { service, ask, post } = start();
  const changes: Change[] = [];
  // `onChange` runs before the change is made. The copy through JSON fixes the request as it was
  // then and shows that changes can be stored as text.
  service.onChange = change => changes.push(JSON.parse(JSON.stringify(change)));
  const state = `{
    profile { me { uuid orientation_aim } }
    qa { tag_get(tag: "考研") { is_followed_2 } search(q: "怎么选导师") { items { id created author { id } } } }
  }`;
  post('/api/follow/', { kind: 'tag', entity_id: '考研' });
  service.register({ email: 'anna@mail.example', name: 'Anna', password: 'a' });
  ask('mutation { profile { set_user_orientation(aim: "career") { status } } }');
  post('/api/go/post/', { path: '/threads/add', title: '怎么选导师', body: '', tags: '考研' });
  const before = ask(state);
  expect(before).toMatchObject({
    data: { profile: { me: { orientation_aim: 'career' } }, qa: { search: { items: [{ author: { id: 'user-1' } }] } } },
  });

  // The clock is a day ahead and nobody is logged in. The answers can only be equal if `restore`
  // brings back the moment of each change, the count behind ids such as `user-1`, and the last
  // user.
  const later = new Service({ language: () => 'cn', now: () => now + 86_400_000, account: null });
  later.restore(changes, service.me.uuid);
  expect(later.answer({ path: '/graphql', params: { query: state } })).toEqual(before);
  // The tag was followed before the registration, so the mark must belong to the main person and
  // not to the new one.
  later.login({ phone: '12000000001', password: 'river-run-21' });
  expect(later.isMarked('tag', '考研')).toBe(true);
});

test('the cast names only things that exist, with dates around today', () => {
  const world = createWorld(now);
  const named = [
    ...[...world.programs, ...world.opportunities, ...world.cases].flatMap(one => [one.institute, ...one.fields]),
    ...world.people.flatMap(one => [one.high_school, one.institute, one.field, ...(one.follows ?? [])]),
    ...world.questions.flatMap(one => [...one.tags, ...[one, ...one.answers].map(post => post.author)]),
    ...world.messages.flatMap(one => [one.from, one.program, one.question, one.answer, one.comment]),
    ...world.reviews.flatMap(one => [one.institute, one.author, one.topic]),
    ...world.offers.flatMap(one => [one.institute, one.by, one.program_key]),
  ];
  // A reference that is still a plain string fails here, while null and undefined pass, as for
  // someone without an institute.
  expect(named.filter(one => typeof one === 'string')).toEqual([]);
  const isKnown = ({ institute, program_key, program }: (typeof world.offers)[number]) =>
    program_key || world.programs.some(one => one.institute === institute && one.name === program);
  expect(world.offers.filter(one => !isKnown(one))).toEqual([]);
  expect(world.opportunity('is-computing-still-worth-it')?.registration).toEqual({
    start_date: '2026-01-01',
    end_date: '2026-01-16',
  });
  expect(world.score_lines.batches[0]?.score).toEqual({ 2025: 528, 2024: 519, 2023: 514 });
  // Compares as text, which works for ISO dates: `2026-01-10T07:59:59Z` sorts before the prefix,
  // `2026-01-10T08:00:00Z` after it.
  expect(world.questions.every(one => one.created < '2026-01-10T08')).toBe(true);
});

test.each(['四川', '河南', '北京'])('a score in %s leads to schools whose majors took it', province => {
  const { ask } = start();
  const lines = (field: string, more = '') =>
    (
      ask(`{ gaokaov3 { ${field}(province: "${province}", kind: "理科", year: 2025${more}) {
        items { school major low_score high_score }
      } } }`).data as { gaokaov3: Record<string, { items: Record<string, string | number>[] }> }
    ).gaokaov3[field]!.items;
  const majors = lines('get_major_scores');
  // Each row found must have the score within its range and also be among the majors listed
  // without a score, and no school may come twice.
  const schools = (score: number) => {
    const found = lines('get_user_scores', `, score: ${score}`);
    expect(found.every(one => Number(one.low_score) <= score && Number(one.high_score) >= score)).toBe(true);
    expect(majors).toEqual(expect.arrayContaining(found));
    const names = found.map(({ school }) => school);
    expect(names).toEqual([...new Set(names)]);
    return names;
  };
  expect(schools(610)).toContain('申浦财经大学');
  expect(schools(300)).toEqual(['湘麓职业技术学院']);
});
