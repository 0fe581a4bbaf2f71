/*
 * Maps route names to the account screens outside the log-in flow; satisfies checks the entries
 * against Routes and still keeps the exact names in the type.
 */
import type { Routes } from '#/core/routes';
import { BindAccount } from './BindAccount';
import { BindEmailOrPhone } from './BindEmailOrPhone';
import { FixPassword } from './FixPassword';
import { SinglePhoneBind } from './PhoneBind';

export const resetRoutes = {
  fix_password: { screen: () => FixPassword },
  bing_account: { screen: () => BindAccount },
  bing_emailorphone: { screen: () => BindEmailOrPhone },
  single_phone_bind: { screen: () => SinglePhoneBind },
} satisfies Routes;
