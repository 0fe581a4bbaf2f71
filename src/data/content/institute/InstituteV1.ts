/*
 * Overrides getters of Institute so that names come first from `wikipedia.name` and lists from
 * under `campus`, while everything else is inherited.
 */
import { Thread } from '#/data/community/Thread';
import { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { Institute } from './Institute';

/** An institute in the older layout of records. */
export class InstituteV1 extends Institute {
  override get name() {
    return this.text(`wikipedia.name.${I18n.currentLanguage}`) || this.text('name');
  }
  override get translatedName() {
    return this.text(`wikipedia.name.${I18n.otherLanguage}`) || this.text('name');
  }
  override get programs() {
    return this.many('campus.opportunity', () => Program);
  }
  /**
   * One list serves both getters, so programs and opportunities hold the same entries here.
   */
  override get opportunities() {
    return this.programs;
  }
  override get discussions() {
    return this.many('campus.discussion', () => Thread);
  }
}
