import { I18n, message } from '#/i18n/I18n';

const europe = ['de', 'nl', 'es', 'at', 'fr', 'it', 'se', 'ie', 'dk', 'no', 'fi', 'ch', 'eu', 'be'];

/** The part of the world in which users look for a country; empty for those without institutes. */
export function getRegionNameByCountry(code: string): string {
  if (code === 'hk') return I18n.t.hongkong;
  return europe.includes(code) ? I18n.t.europe : (message('country_', code) ?? '');
}
