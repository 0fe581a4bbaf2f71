import { Analytics } from '#/core/Analytics';
import { storedText } from '#/core/stored';

/** Kept from the first institute's page on: from then on a follow is no longer the first thing the user does there. */
const firstEntry = storedText('firstenter_institute');

export const endFirstEntry = () => firstEntry.write('firstenter_institute');

/** Reports, once, that the user came to follow an institute. */
export async function reportFirstFollow() {
  if (await firstEntry.read()) return;
  Analytics.sendGAIEvent('social', 'follow', 'firstenter_institute');
  endFirstEntry();
}
