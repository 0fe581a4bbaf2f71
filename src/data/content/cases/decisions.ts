import type { MessageKey } from '#/i18n/I18n';

/** What institutes decide about applications. */
export const decisions = {
  accepted: { text: 'offer_status_accepted', color: '#7ed321' },
  rejected: { text: 'offer_status_rejected', color: '#eb5449' },
  offer: { text: 'offer_list_status_offer', color: '#7ed321' },
  wait: { text: 'offer_list_status_wait', color: '#24a8ff' },
  interview: { text: 'offer_list_status_interview', color: '#24a8ff' },
  withdraw: { text: 'offer_list_status_withdraw', color: '#eb5449' },
  other: { text: 'offer_list_status_other', color: '#666' },
} satisfies Record<string, { text: MessageKey; color: string }>;

type Decision = keyof typeof decisions;

/** The decision as a record has it: admissions go by two names, and what is unknown is another one. */
export function toDecision(value: string): Decision {
  if (value === 'accept') return 'accepted';
  return Object.hasOwn(decisions, value) ? (value as Decision) : 'other';
}
