import type { Routes } from '#/core/routes';
import { EmailPasswordReset } from './EmailPasswordReset';
import { PasswordReset } from './PasswordReset';
import { PasswordResetAccountInput } from './PasswordResetAccountInput';
import { PasswordResetVerificationInput } from './PasswordResetVerificationInput';
import { FlowPhoneBind } from './PhoneBind';

/** Screens inside the log-in flow. */
export const resetFlowRoutes = {
  phone_bind: { screen: () => FlowPhoneBind, noSwipe: true },
  password_reset: { screen: () => PasswordReset },
  password_reset_account_input: { screen: () => PasswordResetAccountInput },
  password_reset_verification_input: { screen: () => PasswordResetVerificationInput },
  email_password_reset: { screen: () => EmailPasswordReset },
} satisfies Routes;
