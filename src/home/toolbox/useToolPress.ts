/*
 * Takes a pressed tool from the button to its screen. A press is reported and remembered first,
 * then the tool opens directly, or, for the two tools of the user's own school, after an account
 * and a school are there. A missing school is chosen in the search, saved to the account, and the
 * list of opportunities then takes the place of the search.
 */
import { Linking } from 'react-native';
import type { AppState } from '#/app/AppState';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { settings } from '#/core/settings';
import { tellFailure, useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { getToolboxAction, type Tool } from '#/data/configuration/tools';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n, message } from '#/i18n/I18n';

/** These two show what the user's own school offers: they need an account that has one. */
const ofOwnSchool = {
  scholarship: {
    loginTip: 'login_to_view_scholarship',
    inputPlaceholder: 'complete_your_university_to_view_scholarship',
  },
  exchange_program: {
    loginTip: 'login_to_view_exchange_programs',
    inputPlaceholder: 'complete_your_university_to_view_exchange_programs',
  },
} as const;
/**
 * `press` narrows a tool's key to this type by naming both keys, so a new entry in the table also
 * needs a new condition there.
 */
type OfOwnSchool = keyof typeof ofOwnSchool;

function open(key: string, { isGuoNeiShengXue }: AppState['userState']) {
  if (key === 'c2c_gaokao') {
    Linking.openURL(`${settings.siteHost}brightreach/`).catch(tellFailure);
    return;
  }
  // A key without a destination opens nothing.
  const destination = getToolboxAction(key === 'qv_plus_cn' && isGuoNeiShengXue ? 'qv_plus_cn_market' : key);
  if (destination) NavigationService.navigate(destination);
}

/** Opens tools, and remembers them as used. `busy` while the school is saved that one of them needs. */
export function useToolPress() {
  const appState = useAppState();
  const { userState, toolBoxStore } = appState;

  const save = useAction(async (opportunityKindKey: string, { slug, name }: Institute) => {
    // Saving takes time, and the user may leave the search meanwhile. The route is noted before
    // and compared after, so that no other screen is replaced.
    const search = NavigationService.getTopRoute()?.key;
    await appState.setSchool(appState.accountInfo?.account.tagDegree ?? '', { key: slug, name });
    if (NavigationService.getTopRoute()?.key !== search) return;
    NavigationService.replace({ routeName: 'opportunity_list', params: { opportunityKindKey, instituteSlug: slug } });
  });

  // The account is read when this runs, not when the tool is pressed, so a school that came with
  // the login counts.
  function openOfOwnSchool(key: OfOwnSchool) {
    if (appState.accountInfo?.account.institute.slug) return open(key, userState);
    NavigationService.navigate({
      routeName: 'institute_search',
      params: {
        inputPlaceholder: I18n.t[ofOwnSchool[key].inputPlaceholder],
        onSelectedInstitute: institute => save.run(key, institute),
      },
    });
  }

  function press(tool: Tool) {
    const { key } = tool;
    // The Chinese text names the event in both languages, so one tool does not count under two
    // names. A tool without such a text is reported by its key.
    Analytics.sendGAIEvent('button', 'enter', `toolbox_${message('toolbox_', key, I18n.tcn) ?? key}`);
    // Not awaited: the store puts the key first before its first wait, and opening need not wait
    // for storage. A login given up later does not undo it.
    toolBoxStore.onPressTool(tool);
    if (key !== 'scholarship' && key !== 'exchange_program') return open(key, userState);
    const goOn = () => openOfOwnSchool(key);
    withAccount(appState, goOn, { loginTip: I18n.t[ofOwnSchool[key].loginTip], onSuccessful: goOn });
  }
  return { press, busy: save.busy };
}
