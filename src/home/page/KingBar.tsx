/*
 * Draws a row of four equal entries, each opening a screen. Three navigate directly, while the
 * school tool goes through `withAccount`, for which `KingBar` hands the app state to `open`.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { AppState } from '#/app/AppState';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { paths } from '#/images/paths';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { SvgIcon } from '#/widgets/icons/SvgIcon';

/**
 * Each key has three uses: React's key, the icon's name in `paths.home_king_bar` and the end of a
 * text's name, so 'manager' shows `home_manager`. `as const` keeps the keys literal, which lets
 * both lookups be type-checked. A new entry needs an icon and a text to match.
 */
const entries = [
  { key: 'ranking', open: () => NavigationService.navigate({ routeName: 'rankings' }) },
  { key: 'chance', open: () => NavigationService.navigate({ routeName: 'opportunity_list' }) },
  {
    key: 'tool',
    // A login changes whose data the app holds, so `reload` is handed over to run after a
    // successful one.
    open: (appState: AppState) =>
      withAccount(appState, () => NavigationService.navigate({ routeName: 'school_selection_tool' }), {
        onSuccessful: appState.reload,
      }),
  },
  { key: 'manager', open: () => NavigationService.navigate({ routeName: 'guanjia_info' }) },
] as const;

/** The four tools that most users come for. */
export function KingBar() {
  const appState = useAppState();
  return (
    <View style={styles.bar}>
      {entries.map(({ key, open }) => (
        <QvTouchableOpacity key={key} accessibilityRole="button" style={styles.entry} onPress={() => open(appState)}>
          <SvgIcon icon={paths.home_king_bar[key]} />
          <Text style={styles.label}>{I18n.t[`home_${key}`]}</Text>
        </QvTouchableOpacity>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingTop: 23,
    paddingBottom: 12,
    borderBottomWidth: 3,
    borderColor: '#F4F5F7',
    backgroundColor: '#fff',
  },
  entry: { flex: 1, alignItems: 'center', gap: 6 },
  label: { ...texts.note, fontFamily: 'PingFang SC', color: '#3D3D3D', textAlign: 'center' },
});
