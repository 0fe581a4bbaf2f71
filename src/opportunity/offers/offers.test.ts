/*
 * Drives the offer list through an app opened by openApp, then checks the requests sent, the
 * routes opened and the analytics hits. Answers are set by request name, and an Error makes that
 * request fail. Each test is one long walk: later steps rely on the filters, answers and screens
 * that earlier ones left, so their order matters.
 */
import { type App, openApp } from '../../../test/openApp';

const top = (app: App) => app.routes().at(-1);
/**
 * Counts over all hits so far, so an expected 1 also says that no second view was sent.
 */
const views = (app: App, page: string) => app.hits.filter(({ t, el }) => t === 'pageview' && el === page).length;

test('offers by field of study and decision', async () => {
  const app = await openApp({
    route: 'offer_list',
    params: { fieldOfStudyKey: 'finance', instituteSlug: 'hk.wuilam' },
    language: 'en',
    answers: { 'field_of_study.search': new Error('No connection') },
  });
  // While the fields of study can't be had, there are no filters to press and no search goes out.
  expect([app.text().includes('All Status'), app.sent('search')]).toEqual([false, []]);
  app.answer('field_of_study.search', undefined);
  await app.press('Refresh');
  const finance = {
    q: null,
    decisions: null,
    institute_ids: null,
    institute_slugs: null,
    field_of_study_keys: ['finance'],
  };
  // The slug in the route isn't a filter here: institute_slugs stays null, and only the field of
  // study narrows the first page.
  expect(app.sent('search')).toEqual([{ ...finance, size: 20, offset: 0 }]);
  expect(app.text()).not.toContain('Related Offers');

  await app.press('All Status');
  await app.press('Admission');
  await app.wait(1000);
  await app.press('Admission');
  await app.press('Admission', 1);
  // The one choice "Admission" stands for two decision values.
  const admitted = { ...finance, decisions: ['accepted', 'accept'] };
  expect(app.sent('search').slice(1)).toMatchObject([admitted, admitted]);
  expect(app.hits.at(-1)).toMatchObject({ ec: 'button', ea: 'select', el: 'offer_filter_status_Admission' });
  await app.press('Finance');
  await app.press('Business and Management');
  await app.press('Finance', 1);
  // The label keeps the Chinese name although the app runs in English.
  expect(app.hits.at(-1)).toMatchObject({ el: 'offer_filter_fos_金融学' });

  // The first view came before there was anything to see.
  expect(views(app, 'offer_list')).toBe(0);
  await app.press('MSc in Finance');
  await app.press('View University');
  expect(top(app)).toEqual({ routeName: 'institute', params: { slug: 'hk.wuilam' } });
  await app.back();
  expect(views(app, 'offer_list')).toBe(1);
});

test('an institute leads on to the related offers and the own ones', async () => {
  const app = await openApp({
    route: 'offer_list',
    params: { instituteID: 'i1', withAddOffer: true, gaPrefix: 'institute_ex_us.x' },
    answers: { searchFeed: new Error('No connection') },
  });
  expect(app.sent('search')).toMatchObject([{ institute_ids: ['i1'] }]);
  await app.press('相关Offer');
  // A feed that failed to load still counts as having feeds; only the empty one further down gives
  // false.
  expect(top(app)).toEqual({ routeName: 'offer_related', params: { hasFeeds: true } });
  expect(views(app, 'institute_ex_us.x_offer_related')).toBe(1);
  await app.back();

  app.answer('searchFeed', { feed: { search: { items: [] } } });
  await app.press('所有状态');
  await app.press('面试');
  await app.wait(1000);
  await app.press('相关Offer');
  expect(top(app)?.params).toEqual({ hasFeeds: false });
  // Now the user follows a tag.
  app.answer('searchFeed', undefined);
  await app.back();
  await app.wait(1000);
  await app.press('相关Offer');
  expect(top(app)?.params).toEqual({ hasFeeds: true });
  await app.back();
  await app.press('我的Offer');
  expect(top(app)).toMatchObject({ routeName: 'my_offers', params: { gaPrefix: 'institute_ex_us.x' } });
});
