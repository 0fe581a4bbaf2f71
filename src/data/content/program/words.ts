import { I18n, type MessageKey } from '#/i18n/I18n';

/** Values of the data with the keys of their texts. */
export type Words = Readonly<Record<string, MessageKey>>;

/** The text for a value; empty for one that the table doesn't have. */
export const wordFor = (words: Words, value: string) => (Object.hasOwn(words, value) ? I18n.t[words[value]!] : '');

export const degrees: Words = { phd: 'degree_phd', master: 'degree_master', undergrad: 'degree_undergraduate' };

export const seasons: Words = { spring: 'spring', summer: 'summer', fall: 'fall', winter: 'winter' };

/** When something may begin. */
export const terms: Words = { ...seasons, any: 'unlimite_season' };
