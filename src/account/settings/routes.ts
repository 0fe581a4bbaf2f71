/*
 * Maps route names to the screens of the settings area.
 */
import type { Routes } from '#/core/routes';
import { About } from './About';
import { DisclaimerInfo, UserAgreement, UserPrivacyPolicy } from './agreementPages';
import { CancelAccountConfirm, CancelAccountNotice } from './CancelAccount';
import { PersonalCenter } from './PersonalCenter';
import { Settings } from './Settings';

/**
 * The names are what `NavigationService.navigate` is given, so renaming one means changing its
 * callers too. `satisfies` checks the shape yet keeps the exact names in the type.
 */
export const settingsRoutes = {
  settings: { screen: () => Settings },
  personal_center: { screen: () => PersonalCenter },
  cancel_account: { screen: () => CancelAccountNotice },
  cancel_account2: { screen: () => CancelAccountConfirm },
  about: { screen: () => About },
  user_agreement: { screen: () => UserAgreement },
  disclaimer_info: { screen: () => DisclaimerInfo },
  user_privacy_policy: { screen: () => UserPrivacyPolicy },
} satisfies Routes;
