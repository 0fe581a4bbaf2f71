/*
 * These tests follow the feeds page and the list of followed tags through the opened app. Small
 * builders wrap items in the shape of the service's answers, and an answer is replaced before the
 * step that should ask for it again. That way a page that failed to reload would still show the
 * old text and be caught.
 */
import { openApp } from '../../../test/openApp';

const feeds = (...items: object[]) => ({ feed: { search: { items } } });
const followed = (...tags: object[]) => ({ profile: { follow: { tags } } });
const intro = (first_paragraph: string) => ({ content: { first_paragraph } });

// The page is opened without a language, and the expected texts are Chinese.
test('each tab has the news of its own kind of tags, and leads to them', async () => {
  const app = await openApp({
    route: 'feeds_home',
    answers: {
      searchFeed: feeds(
        {
          data: { id: 't1', title: 'Answered', replies: [{ id: 'r1', content: { excerpt: 'Answer' } }] },
          extra: { source_tags: [{ key: '江澜大学' }, { key: '保研' }] },
        },
        { data: { id: 't2', title: 'New' }, extra: { source_tags: [{ key: '高考' }] } },
      ),
    },
  });
  expect(app.text()).toMatch(/江澜大学保研话题有一个新回答：\nAnswered\n.*高考话题有一个新问题：\nNew$/s);
  // The title leads to the question alone, the answer's text to that reply within it.
  for (const [text, params] of [
    ['New', { threadID: 't2' }],
    ['Answer', { threadID: 't1', replyID: 'r1' }],
  ] as const) {
    await app.press(text);
    expect(app.routes().at(-1)?.params).toEqual(params);
    await app.back();
  }

  await app.press('专业');
  // Two requests in total: the first tab asked for the three kinds, the second for `fos`. Coming
  // back from the question and the answer added none.
  expect(app.sent('searchFeed').map(({ kind }) => kind)).toEqual([['institute', 'fos', 'other'], ['fos']]);
  await app.press('管理');
  expect(app.routes().at(-1)).toEqual({
    routeName: 'user_followed_feeds',
    params: { kind: 'fos_tags', title: '话题管理' },
  });

  // Set before going back, because the return from management is what loads the feeds again. The
  // tab must still be the one that was left.
  app.answer('searchFeed', feeds({ data: { id: 't3', title: 'Of a tag followed since' } }));
  await app.back();
  expect(app.tabs()).toEqual(['专业']);
  expect(app.text()).toContain('Of a tag followed since');
});

test('the followed tags are those of the moment, and a failure is not taken for none', async () => {
  const app = await openApp({
    route: 'user_followed_feeds',
    params: { kind: 'institute_tags', title: 'Tags' },
    answers: { getUserFollows: new Error('No connection') },
  });
  // The button for following more belongs to a loaded list; after a failure it would suggest that
  // the user follows nothing.
  expect(app.text()).not.toContain('关注更多');
  app.answer(
    'getUserFollows',
    followed(
      { key: '江澜大学', num_participants: 15_000, intro_thread: intro('About it'), institute: { key: 'cn.jianglan' } },
      { key: 'Silent', intro_thread: intro('') },
    ),
  );
  await app.press('点击刷新');
  // 15,000 participants read as 1.5万, and the tag with an empty introduction is missing.
  expect(app.text()).toBe('Tags\n江澜大学\n1.5万人参与\nAbout it\n关注更多');
  await app.press('江澜大学');
  expect(app.routes().at(-1)).toEqual({ routeName: 'tag', params: { tagKey: '江澜大学' } });

  // The list has to be asked for again on return, or the tag shown before would remain.
  app.answer('getUserFollows', followed());
  await app.back();
  expect(app.text()).toBe('Tags\n关注更多');
  await app.press('关注更多');
  expect(app.routes().at(-1)?.params).toEqual({ defaultKindKey: 'institute_zh' });
});
