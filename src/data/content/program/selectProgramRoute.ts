/*
 * Builds the destination that opens the institute list for a programme tool, optionally narrowed
 * to a field of study. A small table holds what differs from tool to tool, and it is laid over
 * general defaults. Creating the destination also reports a page view.
 */
import type { Destination } from '#/app/routes';
import { Analytics } from '#/core/Analytics';
import { wholeAreas } from '#/data/content/regionOptions';
import { I18n } from '#/i18n/I18n';

/** The institutes that offer the programmes of a tool, or those for one field of study. */
export function createSelectProgramRoute(key: string, fosKey?: string): Destination {
  const { t } = I18n;
  // Built anew on each call, so the titles follow the language of that moment.
  const lists: Record<
    string,
    { navTitle?: string; countryKey?: string; rankingKey?: string; excludeCountry?: string[] }
  > = {
    program_global_benke: { navTitle: '本科项目列表' },
    program_global: { excludeCountry: ['cn'] },
    program_us: { navTitle: t.us_programs_list, countryKey: 'us_all', rankingKey: 'usnews' },
    program_uk: { navTitle: t.uk_programs_list, countryKey: 'uk' },
    program_ca: { navTitle: t.ca_programs_list, countryKey: 'ca' },
    program_hk: { navTitle: t.hk_programs_list, countryKey: 'hk' },
    program_eu: { navTitle: t.eu_programs_list, countryKey: wholeAreas.europe },
    program_as: { navTitle: t.as_programs_list, countryKey: 'au' },
  };
  // Sent when the destination is made, so call this only on the way there.
  Analytics.sendGAIView('institute_list');
  // Order matters: defaults first, then the tool's entry, then what no entry may change. An
  // unknown key spreads nothing and keeps the general title.
  return {
    routeName: 'institute_list',
    params: {
      navTitle: t.programs_list,
      excludeCountry: [],
      ...lists[key],
      isInstituteWhenTapped: false,
      isFromTopic: true,
      cnKey: key,
      fosKey,
      gaKind: 'program',
      institute_page_defaultTab: 'entrance_channel',
    },
  };
}
