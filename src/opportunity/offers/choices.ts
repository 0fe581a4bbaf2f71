import { degrees, seasons, type Words, wordFor } from '#/data/content/program/words';
import { I18n } from '#/i18n/I18n';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';

/** What a user can say of an offer, in the order in which the sheets show it. */
const choices = {
  degree: degrees,
  term: seasons,
  decision: {
    accepted: 'offer_list_status_accepted',
    rejected: 'offer_list_status_rejected',
    offer: 'offer_list_status_offer',
    wait: 'offer_list_status_wait',
    interview: 'offer_list_status_interview',
    withdraw: 'offer_list_status_withdraw',
    other: 'offer_list_status_other',
  },
} satisfies Record<string, Words>;

type Field = keyof typeof choices;

/** Records have these by two names. */
const aliases: Record<string, string | undefined> = { accept: 'accepted', bachelor: 'undergrad' };

/** The choice that a record's value stands for; empty when there is none. */
export function toChoice(field: Field, value = '') {
  const key = aliases[value] ?? value;
  return Object.hasOwn(choices[field], key) ? key : '';
}

export const choiceText = (field: Field, key = '') => wordFor(choices[field], key);

export function choose(field: Field, onChoose: (key: string) => void) {
  const words: Words = choices[field];
  ActionSheet.choose(Object.entries(words).map(([key, text]) => ({ text: I18n.t[text], run: () => onChoose(key) })));
}
