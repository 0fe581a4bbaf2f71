/*
 * Follows the search history through typed, empty and repeated searches, starting from one stored
 * entry.
 */
import { openApp } from '../../../test/openApp';

test('what was searched here can be searched again; the text of the opener is not remembered', async () => {
  const stored = JSON.stringify([{ kind: 2, text: 'MIT' }]);
  const app = await openApp({ route: 'opportunity_search', params: { q: 'Alder' }, storage: { Opportunity: stored } });
  const field = '搜索院校、专业等关键词';
  async function submit(text: string) {
    await app.type(field, text);
    await app.submit(field);
  }
  await submit('ETH');
  await submit('');
  // Submitting the empty text brings back the history, with the latest search first and without
  // the opener's Alder.
  expect(app.text()).toBe(`${field}\n取消\n搜索历史\n清除\nETH\nMIT`);
  await app.press('MIT');
  expect(app.text()).toContain(field);
  expect(app.sent('getOpportunityListQuery').map(({ q }) => q)).toEqual(['Alder', 'ETH', 'MIT']);
  // Searching MIT again moves it to the front instead of adding it twice.
  expect(JSON.parse(app.stored('Opportunity')!)).toMatchObject([{ text: 'MIT' }, { text: 'ETH' }]);
});
