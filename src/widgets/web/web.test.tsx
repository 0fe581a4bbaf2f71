/*
 * Drives the text view and the in-app browser inside a started app by following links, pressing
 * buttons and calling the web view's own handlers, then reads the routes, the shown text and the
 * recorded calls. The first tests cover links and heights in a text; the others cover which
 * navigations the browser keeps, which open as screens, and how it leaves, fails and retries.
 * Tests that need an unfinished page give `answers` a promise for its address and settle it later,
 * or never.
 */
import { openApp } from '../../../test/openApp';

// A screen that shows a text, as the community's answers do.
jest.mock('#/app/routes', () => {
  const { mainRoutes, ...others } = jest.requireActual('#/app/routes');
  const { webRoutes } = jest.requireActual('./routes');
  const { HtmlView } = jest.requireActual('./HtmlView');
  return { ...others, mainRoutes: { ...mainRoutes, ...webRoutes, text: { screen: () => HtmlView } } };
});

/**
 * The two ids return in the reservation link below, where `from` must be `ad-t-5-r-9`.
 */
const text = { html: '<p>An answer</p>', answer: { threadID: '5', replyID: '9' } };
const platforms = ['android', 'ios'] as const;

test.each(platforms)('links in a text, on %s', async os => {
  const app = await openApp({ os, route: 'text', params: text });
  expect(app.text()).toBe('An answer');

  for (const [link, routeName, params] of [
    ['https://site.test/topic/77/', 'question', { threadID: '77' }],
    ['https://site.test/fos/cs-career', 'field_of_study', { fosKey: 'cs', dbPageKind: 'find_a_job' }],
    ['https://site.test/plus/question?channel=ad', 'service_reservation_form', { from: 'ad-t-5-r-9' }],
  ] as const) {
    await app.follow(link);
    // The first route is the main tab, so it is cut off. Going back after each link matters:
    // without it the next round would find the previous screen between the text and the new one.
    expect(app.routes().slice(1)).toEqual([
      { routeName: 'text', params: text },
      { routeName, params },
    ]);
    await app.back();
  }

  await app.follow('https://other.test/a');
  // The page stops its links itself, and tells of them.
  await app.tell(JSON.stringify({ link: 'https://site.test.evil.test/topic/77' }));
  // The second address merely begins like the site. Its host is `site.test.evil.test`, so it must
  // go to the browser and not open question 77.
  expect(app.calls('openQvWebView').flat()).toEqual(['https://other.test/a', 'https://site.test.evil.test/topic/77']);
  await app.follow('tel:123');
  expect(app.calls('openApplicationURL')).toEqual([['tel:123']]);
  for (const link of ['javascript:alert(1)', 'intent://x', 'file:///a', 'market://x']) await app.follow(link);

  // Counts are taken after the refused schemes: still two pages for the browser, and the text is
  // still on show.
  expect([...app.calls('buildSessionUrl'), ...app.calls('openURL')]).toEqual([]);
  expect(app.calls('openQvWebView')).toHaveLength(2);
  expect(app.text()).toBe('An answer');
});

/** The web view on top, with a way to do something to it. */
function webView() {
  const { act, screen } =
    require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native/pure');
  // The last match is the view of the topmost screen. `view` is a function so that it finds the
  // current element, with its current handlers and style, after each render.
  return { act, view: () => screen.container.queryAll(({ props }) => 'onTell' in props).at(-1)! };
}

test('a text is as high as its content, but never so high that what follows is out of reach', async () => {
  await openApp({ route: 'text', params: text });
  const { act, view } = webView();
  const heights = [];
  for (const height of [900, 5_000_000]) {
    await act(() => view().props.onTell(JSON.stringify({ height })));
    heights.push(view().parent!.props.style.height);
  }
  // 900 becomes 920, which is 20 more. The 5,000,000 fits a cap of 50,000 with the same 20 on top.
  expect(heights).toEqual([920, 50_020]);
});

test.each(platforms)('the browser steps back through its pages before it closes, on %s', async os => {
  const app = await openApp({ os, language: 'en', route: 'webview', params: { uri: 'https://site.test/rank/1' } });
  expect(app.text()).toContain('https://site.test/rank/1');
  expect(app.text()).toContain('Quorvane\nClose');

  // This differs from the open page just after the `#`, so `mayLoad` lets it through before it
  // looks for a matching screen. A rank link from elsewhere would open a second browser.
  await app.follow('https://site.test/rank/1#end');
  await app.follow('https://other.test/a');
  expect(app.text()).toContain('https://other.test/a');
  await app.follow('javascript:alert(1)');
  await app.follow('https://site.test/topic/77');
  expect(app.routes().map(route => route.routeName)).toEqual(['main_tab', 'webview', 'question']);
  await app.back();

  // The view's history is now rank/1, rank/1#end and other.test/a, as the script link and the
  // topic never loaded in it. Two steps use that up, and the third finds `canGoBack` false and
  // closes the screen.
  const stepBack = async () => {
    if (os === 'android') return app.back();
    await app.press('test_left_nav_button');
    await app.wait(1000);
  };
  await stepBack();
  expect(app.text()).toContain('rank/1#end');
  await stepBack();
  expect(app.text()).not.toContain('#end');
  await stepBack();
  expect(app.routes()).toHaveLength(1);
});

/** It goes on loading until it leads to another page. */
function loadingPage() {
  // A promise runs its executor at once, so `lead` is set before the function returns; the `!`
  // tells the compiler so.
  let lead!: (url: string) => void;
  const loading = new Promise<string>(resolve => {
    lead = resolve;
  });
  return { loading, lead };
}

test.each(platforms)('before all of a page has come, a tap follows a link and a redirect does not, on %s', async os => {
  const uri = 'https://site.test/report';
  const { loading, lead } = loadingPage();
  const app = await openApp({ os, route: 'webview', params: { uri }, answers: { [uri]: loading } });
  await app.follow('https://site.test/topic/77');
  expect(app.screens()).toEqual(['main_tab', 'webview', 'question']);
  await app.back();

  const { act, view } = webView();
  // The finger moves from 300 to 280, and 20 is beyond the slop of 8, so `touch.current.at`
  // becomes 0 and lifting the finger leaves it so. On Android the redirect then counts as no tap
  // and loads in place. On iOS the navigation type decides, not the touch.
  const at = (pageY: number) => ({ nativeEvent: { pageX: 0, pageY } });
  await act(async () => {
    view().props.onTouchStart(at(300));
    view().props.onTouchMove(at(280));
    view().props.onTouchEnd(at(280));
    lead('https://site.test/topic/78');
  });
  expect(app.screens()).toEqual(['main_tab', 'webview']);
  expect(app.text()).toContain('https://site.test/topic/78');
});

test('on Android, a busy page follows a slow tap late', async () => {
  const uri = 'https://site.test/report';
  const { loading, lead } = loadingPage();
  const app = await openApp({ route: 'webview', params: { uri }, answers: { [uri]: loading } });
  const { act, view } = webView();
  await act(async () => view().props.onTouchStart({ nativeEvent: { pageX: 0, pageY: 300 } }));
  // The link comes 1100 ms after the finger went down but 700 ms after it left. It falls within
  // the 1000 ms limit just because `onTouchEnd` sets the time anew.
  await app.wait(400);
  await act(async () => view().props.onTouchEnd({ nativeEvent: { pageX: 0, pageY: 300 } }));
  await app.wait(700);
  await act(async () => lead('https://site.test/topic/77'));
  expect(app.screens()).toEqual(['main_tab', 'webview', 'question']);
});

test('on Android, a page that has only begun to show may link back to the one before', async () => {
  const [uri, next] = ['https://site.test/rank/1', 'https://other.test/a'];
  // The second page never finishes, so `onLoad` does not come for it and `onLoadStart` alone has
  // to record its address. Were rank/1 still recorded, the link back would pass as a place in the
  // same page.
  const app = await openApp({ route: 'webview', params: { uri }, answers: { [next]: new Promise(() => {}) } });
  await app.follow(next);
  await app.follow(uri);
  expect(app.screens()).toEqual(['main_tab', 'webview', 'webview']);
});

test.each([
  ['android', 14],
  ['ios', undefined],
] as const)('the fields of a page stay above the keyboard, on %s', async (os, room) => {
  await openApp({ os, route: 'webview', params: { uri: 'https://site.test/form' } });
  const { act, view } = webView();
  const { DeviceEventEmitter, StyleSheet } = require('react-native') as typeof import('react-native');
  // The page ends at 104.
  await act(async () => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 90 } }));
  const { paddingBottom } = StyleSheet.flatten(view().parent!.props.style);
  expect(paddingBottom).toBe(room);
});

test('a rank link opens one more page', async () => {
  const app = await openApp({ os: 'ios', route: 'webview', params: { uri: 'https://other.test/' } });
  // The new browser loads this same address itself without opening yet another: nothing has loaded
  // there yet and no link was clicked, so `mayLoad` lets it pass.
  await app.follow('https://site.test/rank/1');
  expect(app.routes().map(route => route.routeName)).toEqual(['main_tab', 'webview', 'webview']);
});

test.each(platforms)(
  'a page that has failed at first opens in its place later, and where it leads, on %s',
  async os => {
    const uri = 'https://site.test/rank/1';
    const app = await openApp({
      os,
      language: 'en',
      route: 'webview',
      params: { uri },
      answers: { [uri]: new Error() },
    });
    // The retry must count as a first load again, which `onError` ensures by emptying `opened`.
    // The redirect to a topic then stays in the browser, and no third route appears.
    app.answer(uri, Promise.resolve('https://site.test/topic/77'));
    await app.press('Refresh');
    expect(app.text()).toContain('https://site.test/topic/77\n');
    expect(app.routes()).toHaveLength(2);
  },
);

test('the browser opens the site with a session, and offers a retry when a page fails', async () => {
  const page = 'https://site.test/session/gps/';
  const params = { uri: 'https://site.test/gps/', session: true };
  const app = await openApp({ language: 'en', route: 'webview', params, answers: { [page]: new Error() } });
  expect(app.text()).toContain('Connection failed');
  app.answer(page, null);
  await app.press('Refresh');
  expect(app.text()).toContain(page);

  // This fails earlier than the page above: `addressOf` throws for an address that isn't a web
  // page, so no web view is made, yet the user sees the same message.
  const odd = await openApp({ language: 'en', route: 'webview', params: { uri: 'file:///a' } });
  expect(odd.text()).toContain('Connection failed');
});
