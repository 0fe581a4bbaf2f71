/*
 * Checks the shared language service and the catalogues it reads: switching, filling placeholders,
 * and looking up texts by key or in a record. As the service is one object for all tests, each
 * starts by setting it back to Chinese.
 */
import { I18n, localized, message } from './I18n';
import cn from './messages/cn.json';
import en from './messages/en.json';

beforeEach(() => I18n.setLanguage('Chinese'));

test('a change of language holds at once and is confirmed by the shell', async () => {
  expect([I18n.t.spring, I18n.currentLanguage, I18n.otherAbridgeCode]).toEqual(['春季', 'zh-cn', 'en']);
  // Not awaited yet: the next line must see English before the shell confirms.
  const stored = I18n.setLanguage('English');
  expect([I18n.t.spring, I18n.currentLanguage, I18n.otherAbridgeCode]).toEqual(['Spring', 'en-us', 'cn']);
  await stored;
  expect(phone.language).toBe('English');
});

test('both languages have the same keys with the same placeholders', () => {
  // Sorted, because the two languages may put the same placeholders in a different order.
  const placeholders = (texts: object) =>
    Object.fromEntries(
      Object.entries(texts).map(([key, text]) => [
        key,
        String(text)
          .match(/\{\d+\}/g)
          ?.sort(),
      ]),
    );
  expect(placeholders(en)).toEqual(placeholders(cn));
  // Needed besides the check above: `toEqual` takes an undefined property for a missing one, so a
  // key without placeholders could be absent there unnoticed.
  expect(Object.keys(en).sort()).toEqual(Object.keys(cn).sort());
});

// `{01}` counts as position 1. Values go in literally and in one pass, so `{1}` or `$&` inside a
// value stays. A placeholder without a value stays too.
test.each([
  ['{0} 秒前', [5], '5 秒前'],
  ['{1}-{0}-{01}', ['a', 'b'], 'b-a-b'],
  ['{0}{1}', ['{1}$&', 'b'], '{1}$&b'],
  ['Hello，{name} {0}', [], 'Hello，{name} {0}'],
])('fills %s', (text, values, filled) => {
  expect(I18n.formatString(text, ...values)).toBe(filled);
});

test('a text for a value of the data', async () => {
  expect(message('tag_', 'hot')).toBe('热门');
  expect(message('search_', 'home', I18n.ten)).toBe('All');
  expect(message('tag_', 'gaokao_rank')).toBeUndefined();
  // Only the catalogue's own keys count, not what every object inherits.
  expect(message('', 'constructor')).toBeUndefined();
  // @ts-expect-error No key begins so.
  message('tagg_', 'hot');
  // @ts-expect-error There is no such key.
  expect(I18n.t.Spring).toBeUndefined();
});

test('a text of a record in two languages', async () => {
  const records = [
    [{ cn: '中', en: 'E' }],
    [{ 'zh-cn': '中', 'en-us': 'E' }],
    [{ name: '中', name_en: 'E' }, 'name'],
  ] as const;
  expect(records.map(([record, field]) => localized(record, field))).toEqual(['中', '中', '中']);
  await I18n.setLanguage('English');
  expect(records.map(([record, field]) => localized(record, field))).toEqual(['E', 'E', 'E']);
  // The language is English here, and a Chinese text does not stand in for a missing English one.
  expect([localized({ cn: '中' }), localized({ name: '中' }, 'name'), localized(null)]).toEqual(['', '', '']);
});
