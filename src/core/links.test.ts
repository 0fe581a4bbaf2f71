/*
 * Checks how a link's path turns into a destination, which links reach the navigator and which
 * texts count as web addresses. The routes handed to linkTo stay in the links module, so the path
 * tests and the openLink test both depend on them.
 */
import { handleDeepLink, linkTo, openLink, webAddress } from './links';
import { NavigationService } from './navigation';

const screen = () => () => null;

beforeAll(() =>
  linkTo(() => ({
    main_tab: { screen },
    institute: { screen, path: 'institute/:slug/:defaultTab/:entranceChannelTabKey' },
    fos_category_list: { screen, path: 'fos_list' },
    fos_list: { screen },
    answer: { screen, path: 'answer/:threadID/:replyID' },
    tag: { screen, path: 'tag/:tagKey' },
  })),
);

test.each([
  ['institute/cn.a/home', { routeName: 'institute', params: { slug: 'cn.a', defaultTab: 'home' } }],
  ['institute//home', { routeName: 'institute', params: { slug: '', defaultTab: 'home' } }],
  ['answer/5?x', { routeName: 'answer', params: { threadID: '5', replyID: 'x' } }],
  ['fos_list/extra', { routeName: 'fos_category_list', params: {} }],
  ['tag|abc', { routeName: 'tag', params: { tagKey: 'abc' } }],
  ['tag/C%23%3a1', { routeName: 'tag', params: { tagKey: 'C#:1' } }],
  ['', undefined],
  ['/tag/abc', undefined],
  ['Tag/abc', undefined],
  ['main_tab', undefined],
])('the link path "%s"', (path, destination) => {
  expect(handleDeepLink(path)).toEqual(destination);
});

test("a link in the app's own scheme opens a screen", () => {
  // openFromOutside calls navigate on the same object, so the spy sees it.
  const navigate = jest.spyOn(NavigationService, 'navigate').mockImplementation(() => {});
  openLink('x-com-quorvane-adr://client/tag/%E6%95%B0');
  openLink('x-com-quorvane-adr://client/unknown');
  // These bytes break off within a character: decodeURI throws, and the link is dropped.
  openLink('x-com-quorvane-adr://client/tag/%E6%95');
  openLink('x-com-quorvane-other://tag/a');
  expect(navigate.mock.calls).toEqual([[{ routeName: 'tag', params: { tagKey: '数' } }]]);
});

test('takes an address without a scheme for a web page', () => {
  const addresses = ['www.other.test:8080/a', ' https://other.test ', 'javascript:a()', 'a b', '/a', ''];
  expect(addresses.map(webAddress)).toEqual([
    'http://www.other.test:8080/a',
    'https://other.test',
    undefined,
    undefined,
    undefined,
    undefined,
  ]);
});
