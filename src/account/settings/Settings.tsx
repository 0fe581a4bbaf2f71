/*
 * Shows the settings list, from which the user reaches the profile and account screens, switches
 * the language, clears the cache or signs out. Rows that need a real account are hidden from
 * guests, while the profile row stays and passes through `withAccount`. Language switch and
 * sign-out are actions whose busy state raises the overlay; the cache has its own hook, which
 * holds the size shown in its row.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Alert, ScrollView, StyleSheet } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { isIOS } from '#/core/platform';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import { clearBrowsingHistory } from '#/data/community/browsingHistory';
import { deleteDocuments } from '#/data/content/questionDocuments';
import { I18n, type Language } from '#/i18n/I18n';
import { FormButton } from '#/widgets/buttons/FormButton';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { Row } from '#/widgets/lists/Row';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';

export const Settings = observer(() => {
  const appState = useAppState();
  const cache = useCache();
  usePageView('my_setting');

  // The app is rebuilt only after the language has been set: if `setLanguge` throws, the former
  // language is back and the open screens stay.
  const switchLanguage = useAction(async (language: Language) => {
    // `setLanguge` also returns early for the same language, but without this check the switch
    // below would still throw away the open screens.
    if (language === I18n.language) return;
    await appState.setLanguge(language);
    NavigationService.switchTo('app_modal');
  });
  // The arrow takes no arguments, so nothing handed to `run` by a press can reach `logout` as its
  // options.
  const signOut = useAction(() => appState.logout());

  return (
    <NavigationView title={I18n.t.profile_settings} options={{ forceInset: { bottom: 'always' } }}>
      <ScrollView>
        <Row
          title={I18n.t.profile_personal}
          onPress={() => withAccount(appState, () => NavigationService.navigate({ routeName: 'personal_center' }))}
        />
        <Row
          title={I18n.t.profile_languages}
          value={I18n.isChinese ? '中文' : 'English'}
          onPress={() =>
            ActionSheet.choose([
              { text: '中文', run: () => switchLanguage.run('Chinese') },
              { text: 'English', run: () => switchLanguage.run('English') },
            ])
          }
        />
        <Row
          title={I18n.t.profile_clear_cache}
          value={cache.size}
          onPress={() =>
            Alert.alert(I18n.t.profile_clear_cache_or_not, I18n.t.profile_clear_cache_tip, [
              { text: I18n.t.yes, onPress: cache.clear },
              { text: I18n.t.no, style: 'cancel' },
            ])
          }
        />
        {!appState.isTrial && (
          <>
            <Row
              title={I18n.t.account_binding}
              onPress={() => NavigationService.navigate({ routeName: 'bing_account' })}
            />
            <Row
              title={I18n.t.change_password}
              onPress={() => NavigationService.navigate({ routeName: 'fix_password' })}
            />
            <Row
              title={I18n.t.account_cancellation}
              onPress={() => NavigationService.navigate({ routeName: 'cancel_account' })}
            />
          </>
        )}
      </ScrollView>
      {!appState.isTrial && (
        <FormButton
          label={I18n.t.profile_sign_out}
          title={I18n.t.profile_sign_out}
          onPress={signOut.run}
          style={styles.signOut}
        />
      )}
      <LoadingOverlay visible={signOut.busy || switchLanguage.busy} />
    </NavigationView>
  );
});

/** What the app keeps on the device for comfort alone. Only iOS tells how much the shell holds. */
function useCache() {
  // Blank means that the row shows no size: before the first answer, when nothing is held, and at
  // all times on Android.
  const [size, setSize] = useState('');
  // One native call serves both purposes: `false` just asks for the size, `true` clears as well.
  // Either answer replaces the size shown.
  async function ask(clear: boolean) {
    if (!isIOS) return;
    const answer = await NativeGateway.clearCache(clear);
    // '0.00M' is shown as no size at all, while an answer such as '1.25M' is shown unchanged.
    setSize(answer === '0.00M' ? '' : answer);
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    // Asks without clearing, so that the row has a size soon after the page opens.
    ask(false);
  }, []);

  // The three steps do not wait for one another, and a failure to delete the documents is
  // swallowed, so it cannot hold up the rest. On Android `ask` returns at once, which leaves the
  // first two.
  function clear() {
    deleteDocuments().catch(() => {});
    clearBrowsingHistory();
    ask(true);
  }
  return { size, clear };
}

const styles = StyleSheet.create({
  signOut: { minHeight: 49, marginTop: 0, borderRadius: 0 },
});
