/*
 * Checks what surrounds the app on the simulated phone: web pages that open above it, and toasts
 * for what a real phone would hand to other apps. The mock below wraps the app's container in
 * `Outside`, so both tests run the whole client with that layer listening to its calls.
 */
import { openApp } from '../test/openApp';
import type { pageAt as page } from './modules/react-native-webview';

// The phone's page draws it around the app.
jest.mock('#/app/AppContainer', () => {
  // The real container has to be fetched past the mock, which would otherwise contain itself.
  const { AppContainer } = jest.requireActual('#/app/AppContainer');
  const { Outside } = jest.requireActual('./Outside');
  return {
    AppContainer: (props: object) => (
      <Outside>
        <AppContainer {...props} />
      </Outside>
    ),
  };
});

test('web pages open over the app, with a way back, and lead into it', async () => {
  const app = await openApp({ route: 'qvstore', account: { uuid: 'zhou-yuan' } });
  await app.press('保温杯');
  expect(app.text()).toContain('去兑换');
  await app.follow('https://other.test/a');
  expect(app.text()).not.toContain('去兑换');
  // Two steps back: first to the web page before the followed link, then to the app's own screen.
  for (const text of ['去兑换', '酱油兑礼']) {
    await app.press('test_left_nav_button', 1);
    await app.wait(1000);
    expect(app.text()).toContain(text);
  }
  expect(app.text()).not.toContain('去兑换');

  await app.press('保温杯');
  const { pageAt } = require('./modules/react-native-webview') as { pageAt: typeof page };
  // Takes the link from the HTML that the simulator makes for the address opened last, so the test
  // follows what the page really offers.
  const [, link] = /href="(\S*)">去兑换/.exec(pageAt(String(app.calls('openQvWebView').at(-1))))!;
  await app.follow(link!);
  expect(app.routes().at(-1)).toEqual({ routeName: 'qvstore_goods_details', params: { id: 'gift-bottle' } });
  expect(app.text()).toContain('立即兑换');
});

test('a toast tells what else the phone would open', async () => {
  const app = await openApp({ language: 'en', route: 'about' });
  for (const name of ['Tel.', 'Rate us', 'Share this app with friends']) await app.press(name);
  await app.open('qvstore_invite_friends');
  await app.press('微信好友');
  // Compares the whole list, so the order of the presses counts and any further toast would fail
  // the test.
  expect(app.toasts).toEqual([
    'The phone would open its dialler: 400-000-0000',
    'The phone would open its app store: Quorvane',
    expect.stringMatching(/^The phone would open its share board: ./),
    expect.stringMatching(/^The phone would open the chosen app: ./),
  ]);
});
