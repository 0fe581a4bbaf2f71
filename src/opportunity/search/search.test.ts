import { openApp } from '../../../test/openApp';

test('opportunities are searched for the text of the opener, and again from the history', async () => {
  const history = JSON.stringify([{ kind: 2, text: 'MIT' }]);
  const app = await openApp({ route: 'opportunity_search', storage: { Opportunity: history } });
  const searched = () => app.sent('getOpportunityListQuery').map(({ q }) => q);
  expect(searched()).toEqual([]);
  await app.press('MIT');
  expect(searched()).toEqual(['MIT']);
  await app.back();
  await app.open('opportunity_search', { q: 'Alder' });
  expect(searched()).toEqual(['MIT', 'Alder']);
});
