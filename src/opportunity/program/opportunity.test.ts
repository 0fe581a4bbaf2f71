/*
 * Opens the opportunity page in a test app and follows what a user can do there: comment, press
 * links, open the map and log in. Answers are set per test, and the checks read the visible text,
 * the routes, the tracking hits and the native calls. The steps of a test build on each other, so
 * their order matters.
 */
import { logIn } from '../../../test/logIn';
import { type App, openApp } from '../../../test/openApp';
import { told } from '../../../test/told';

const top = (app: App) => app.routes().at(-1);
const programId = 'sustainable-cities-conference';

test('comments on an opportunity', async () => {
  const app = await openApp({ route: 'program', params: { programId } });
  expect(app.text()).toMatch(/白芷妤[\s\S]*陆声[\s\S]*林知夏[\s\S]*查看所有评论\(4\)/);
  expect(app.text()).not.toContain('编辑阿澄');
  expect(app.hits).toContainEqual(
    expect.objectContaining({ t: 'pageview', el: `opportunity_${programId}`, cd6: 'conference' }),
  );

  await app.press('回复', 0);
  // Shared by both ways into the comment list. A reply adds the author and a prefix for the text,
  // while the link to all comments leaves targetUser undefined.
  const list = { type: 'program', programID: programId, threadID: `opportunity-${programId}` };
  expect(top(app)).toMatchObject({
    routeName: 'comment_list',
    params: { ...list, commentAuthorID: 'bai-zhiyu', targetUser: '@白芷妤: ' },
  });
  await app.back();
  await app.press('查看所有评论(4)');
  expect(top(app)?.params).toMatchObject({ ...list, targetUser: undefined });
  await app.type('发表评论', '谢谢');
  await app.press('发送');
  await app.back();
  expect(app.text()).toContain('查看所有评论(5)');

  // A failed delete tells one message and must keep the comment, because the next press looks for
  // it again. Once it succeeds, the count falls from 5 back to 4.
  app.answer('/api/comment/delete/', new Error('No connection'));
  expect(await told(app, '删除')).toHaveLength(1);
  app.answer('/api/comment/delete/', undefined);
  expect(await told(app, '删除')).toEqual([]);
  expect(app.text()).not.toContain('推荐信');
  expect(app.text()).toContain('查看所有评论(4)');
});

/**
 * Holds the edge cases of the page: no year, spaces around the address, a description of 0, a link
 * with markup in its words, and a paragraph marked for account holders.
 */
const record = {
  id: 'o1',
  basic: { name: 'Robot touch', degree: 'opportunity', term: 'fall' },
  opportunity: {
    kind: ['open_phd_position'],
    end_date: '2026-03-01',
    address: ' Main hall ',
    gps: { lat: 48.1, lon: 11.5 },
  },
  detail_cards: [
    {
      paragraphs: [
        { title: 'Nothing', description_html: 0 },
        { title: 'About', description_html: '<p>Ask (www.lab.example/a?b=1), or<br>see HTTPS://lab.example/招生.</p>' },
        {
          title: 'Papers',
          description_html: 'Fill in <a class="x" href="https://lab.example/form?a=1&amp;b=2"><b>this</b></a>.',
        },
        { title: 'Apply', description_html: 'Write to Ada', is_trial: true },
      ],
    },
  ],
};
const answers = { getProgram: { program: { get: record } } };

test('where it is, and where its texts lead', async () => {
  const app = await openApp({ os: 'ios', language: 'en', route: 'program', params: { programId: 'o1' }, answers });
  expect(app.text()).toMatch(/\nFall\n2026-03-01\n/);
  expect(app.text()).not.toContain('Nothing');
  // The bracket and comma behind the address are not part of the link. The next one ends before
  // 招生, since the pattern accepts only ASCII letters.
  await app.press('www.lab.example/a?b=1');
  await app.press('HTTPS://lab.example/');
  await app.press('https://lab.example/form?a=1&b=2');
  expect(app.calls('openURL')).toEqual([
    ['http://www.lab.example/a?b=1'],
    ['HTTPS://lab.example/'],
    ['https://lab.example/form?a=1&b=2'],
  ]);

  // The label is found without the spaces of the record, and iOS shows the map inside the app.
  await app.press('Main hall');
  expect(app.text()).toContain('48.1, 11.5');
  await app.press('test_left_nav_button', 1);
  expect(app.text()).not.toContain('48.1, 11.5');
  await app.wait(5000);

  await app.press('想套磁这个教授？');
  expect(app.hits.at(-1)).toMatchObject({ ec: 'operation', ea: 'redirect_intercom', el: 'opportunity_o1' });
  await app.press('Close');
  await app.press('More PhD Opening');
  expect(top(app)).toEqual({ routeName: 'opportunity_list' });
});

test('a guest logs in to read all', async () => {
  const app = await openApp({ route: 'program', params: { programId: 'o1' }, account: { is_trial: true }, answers });
  await app.press('Main hall');
  // Here the native dialog opens instead, with the longitude first.
  expect(app.calls('mapDialog')).toEqual([['11.5', '48.1', 'Main hall']]);
  await app.press('发表评论');
  expect(top(app)?.routeName).toBe('auth_flows');
  await app.back();
  // The locked text must be absent before the log-in and present after it, on the same page.
  expect(app.text()).not.toContain('Write to Ada');
  await app.press('申请点我');
  await logIn(app);
  expect(app.text()).toContain('Write to Ada');
});
