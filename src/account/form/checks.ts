import { Refusal } from '#/core/failures';
import { NativeGateway } from '#/core/shell';
import { tellFailure } from '#/core/useAction';
import { I18n, type MessageKey } from '#/i18n/I18n';

/** What must hold, and what the user reads when it doesn't. */
type Check = [holds: unknown, message: MessageKey];

/** Toasts the message of the first check that doesn't hold. True when there is one. */
export function firstFailing(checks: Check[]): boolean {
  const failing = checks.find(([holds]) => !holds);
  if (failing) NativeGateway.toast(I18n.t[failing[1]]);
  return failing !== undefined;
}

export const isPhone = (text: string) => /^1\d{10}$/.test(text);

export const isEmail = (text: string) => /^[^\s@,;:<>()[\]"\\]+@([\p{L}\d-]+\.)+\p{L}[\p{L}\d-]+$/u.test(text);

/** For a field that takes both. */
export const isAccount = (text: string) => isPhone(text) || isEmail(text);

/** Checks of a new password. That there is one at all is up to the form. */
export const passwordRule = (text: string): Check[] => [
  [text.length >= 6, 'no_less_than_6_characters'],
  [text.length <= 32, 'no_more_than_32_characters'],
  [/^[!-~]*$/.test(text), 'register_use_the_right_format'],
];

type Reasons = Partial<Record<string, MessageKey>>;

/** Says what a result means. For one that is not in the table: the other words, else that the connection is poor. */
export function toastBy(reasons: Reasons, result: string, otherwise = '') {
  const message = reasons[result];
  NativeGateway.toast(
    (message && I18n.t[message]) || otherwise || I18n.t.network_or_other_connectivity_error_please_retry_again_later,
  );
}

/** For `useAction`: a refusal is told by its `sub_kind`. */
export const refusedFor = (reasons: Reasons) => (error: unknown) => {
  if (error instanceof Refusal) toastBy(reasons, error.subKind, error.message);
  else tellFailure(error);
};
