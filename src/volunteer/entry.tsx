/*
 * Leads the user into the programme and supplies the bar items its pages share. The root draws
 * only an empty frame and replaces itself with the student or the volunteer centre, depending on
 * the user's scene. The menu works out from the current route whether the visit began there and
 * hands that mark to the centre and library pages, because the page that carried it disappears.
 * The left items step back or leave the programme, the right ones share it or open the menu.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { STATUSBAR_HEIGHT } from '#/core/platform';
import { isHighSchoolScene } from '#/core/UserState';
import { useAppState } from '#/core/useAppState';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { BackItem, LeftItem, RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { campaignPages, type Side, sideOf } from './Side';
import { programmeShare } from './shares';
import { beginsVisit, leaveProgramme } from './wayOut';

interface Props {
  /** The visit to the programme begins here. */
  setBack?: boolean;
}

/** Gives its place to the centre of the user's side. */
export function C2cGaokaoRoot({ setBack }: Props) {
  const { userState } = useAppState();
  const { key } = useRoute();
  // Navigation has to wait for an effect, as rendering must not cause it. The route's key says
  // which screen is to be replaced, and setBack travels on to the centre, since this screen
  // doesn't stay to remember it.
  useEffect(() => {
    const routeName = isHighSchoolScene(userState.scene) ? 'c2c_gaokao_student' : 'c2c_gaokao_volunteer';
    NavigationService.replace({ routeName, params: { setBack } }, 'main', key);
  }, [userState, key, setBack]);
  // Stands for the moment until the replacement happens.
  return <NavigationView />;
}

/**
 * 'volunteer' and 'experience' are also the library's kinds, so the library can pass its kind
 * straight on as the current page. Renaming one here means renaming it there.
 */
type Page = 'centre' | 'volunteer' | 'experience' | 'campaign';

/** The bar's menu that leads to the programme's other pages. They take the place of the current one. */
export const TopMenu = observer(({ current }: { current: Page }) => {
  const { c2cGaokaoState, userState } = useAppState();
  const [isOpen, setOpen] = useState(false);
  const { name: routeName, params } = useRoute();
  const { t } = I18n;
  // A false answer becomes undefined, so the parameter is either set or empty. Without handing it
  // on, the first choice in the menu would lose the mark.
  const setBack = beginsVisit({ routeName, params: params as Record<string, unknown> }) || undefined;

  // The two library entries share one route and differ only in kind. The centre is filtered out
  // below until the user's own profile is completed; a profile that hasn't been loaded counts as
  // not completed. The campaign page depends on the user's side.
  const pages: [Page, title: string, icon: PictureName, to: Destination][] = [
    ['centre', t.c2c_gk_major_center, 'c2c_gk_center', { routeName: 'c2c_gaokao', params: { setBack } }],
    [
      'volunteer',
      t.c2c_gk_volunteer,
      'c2c_gk_volunteer',
      { routeName: 'c2c_gk_library', params: { kind: 'volunteer', setBack } },
    ],
    [
      'experience',
      t.c2c_gk_case,
      'c2c_gk_experience',
      { routeName: 'c2c_gk_library', params: { kind: 'experience', setBack } },
    ],
    [
      'campaign',
      t.c2c_gk_activity_introduce,
      'c2c_gk_home',
      {
        routeName: campaignPages[sideOf(userState.scene)],
      },
    ],
  ];
  return (
    <>
      <RightItem
        titleContent={{ iconName: 'bars', label: t.more }}
        titleELement={<Image source={picture('ic_header_menu')} style={styles.opener} />}
        handler={() => setOpen(true)}
      />
      <Backdrop visible={isOpen} onClose={() => setOpen(false)} style={styles.layer}>
        <View style={styles.panel}>
          {pages
            .filter(([page]) => page !== 'centre' || c2cGaokaoState.profile?.is_completed)
            .map(([page, title, icon, to]) => (
              <QvTouchableOpacity
                key={page}
                accessibilityRole="menuitem"
                accessibilityState={{ selected: page === current }}
                onPress={() => {
                  // The menu closes in either case. Choosing the page one is on does nothing more,
                  // so that page keeps its state instead of being built anew.
                  setOpen(false);
                  if (page !== current) NavigationService.replace(to);
                }}
                style={styles.row}
              >
                <Image source={picture(icon)} />
                <Text style={[texts.text, page === current && { color: Colors.themeRed }]}>{title}</Text>
              </QvTouchableOpacity>
            ))}
        </View>
      </Backdrop>
    </>
  );
});

/** At the left of the programme's pages: one step back, and out of the whole programme. */
export const CloseItems = ({ onBack }: { onBack?: () => void }) => (
  <>
    <BackItem handler={onBack} />
    <View style={styles.close}>
      <LeftItem titleContent={{ title: '关闭' }} handler={leaveProgramme} />
    </View>
  </>
);

/** At their right. */
export const ProgrammeItems = ({ current, home = 'recipient' }: { current: Page; home?: Side }) => (
  <>
    <ShareItem content={programmeShare(home)} />
    <TopMenu current={current} />
  </>
);

/**
 * The layer's alignment moves the panel to the top right, under the button that opens it:
 * flex-start holds it at the top and flex-end at the right. Its margin then brings it 40 below the
 * status bar. Rows are at least 44 high to be easy to hit.
 */
const styles = StyleSheet.create({
  opener: { width: 20, height: 20 },
  /** Leaves a longer title its room. */
  close: { marginHorizontal: -12 },
  layer: { alignItems: 'flex-end', justifyContent: 'flex-start' },
  panel: {
    marginTop: STATUSBAR_HEIGHT + 40,
    marginRight: pageEdge,
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, paddingHorizontal: 16 },
});
