/*
 * Lays out the personal tab: a scrolling page with the user's header, school card, banner and
 * menu, and a fixed bar with two icons on top of it. A single animated value follows the scroll
 * offset and drives both headers, so the large one fades out and the small one in the bar then
 * fades in. The animation runs on the native side, without a render for each step. Points and
 * unread messages come from their own sources and redraw their part when they change.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Animated, Image, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { FIXED_STATUSBAR_HEIGHT, testLabel } from '#/core/platform';
import { screen } from '#/core/screen';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { usePoints } from '#/data/community/points';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { fullWidth } from '#/widgets/pictures/fullWidth';
import { MeActionGroup } from './MeActionGroup';
import { MeAvatarHeader } from './MeAvatarHeader';
import { MePositionInfoItem } from './MePositionInfoItem';

/** The personal tab. */
export const MeHome = observer(() => {
  const appState = useAppState();
  // Decides the badge on the message icon: none at 0, the number itself from 1 to 99, three dots
  // from 100 on.
  const { msgUnreadNum } = appState;
  // The initializer runs once, so the same value lives as long as the screen. A new one on each
  // render would cut the link between scrolling and headers.
  const [scroll] = useState(() => new Animated.Value(0));
  // Writes the vertical offset straight into scroll. The native driver can animate opacity and
  // transforms but not layout, so the headers below change only in those two. With a status bar of
  // 40, the large header is at half opacity at offset 10 and gone at 20; the small one is at half
  // at 30 and full at 40. Clamping holds the end values, also while iOS bounces to negative
  // offsets.
  const [follow] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scroll } } }], { useNativeDriver: true }),
  );
  // The large header is gone before the small one comes.
  const fade = (...outputRange: number[]) =>
    scroll.interpolate({
      inputRange: [0, FIXED_STATUSBAR_HEIGHT / 2, FIXED_STATUSBAR_HEIGHT],
      outputRange,
      extrapolate: 'clamp',
    });
  // While it can't be seen it is out of reach as well.
  const translateY = scroll.interpolate({ inputRange: [0, 1], outputRange: [-200, 0], extrapolate: 'clamp' });
  // The picture has its text drawn in, so each language needs its own file.
  const banner = I18n.isChinese ? 'profile_qvplus_ad_all' : 'profile_qvplus_ad_all_en';
  // The ground comes first in the scrolling content and so lies beneath the rest, moving along
  // with it. The bar follows the scroll view and lies above it; box-none lets touches between its
  // icons through to the page.
  return (
    <View style={styles.page}>
      <Animated.ScrollView
        onScroll={follow}
        scrollEventThrottle={6}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View style={styles.ground} />
        <Animated.View style={[styles.header, { opacity: fade(1, 0, 0) }]}>
          <MeAvatarHeader type="normal" />
          <PointsBadge />
        </Animated.View>
        <MePositionInfoItem />
        <QvTouchableOpacity
          {...testLabel('test_qvplus_home')}
          accessibilityRole="button"
          onPress={() => {
            Analytics.sendGAIEvent('operation', 'mycenter_redirect', 'qvplus_home');
            NavigationService.navigate({ routeName: 'guanjia_info' });
          }}
        >
          <Image source={picture(banner)} style={[styles.banner, fullWidth(banner)]} />
        </QvTouchableOpacity>
        <MeActionGroup />
      </Animated.ScrollView>

      <View style={styles.bar} pointerEvents="box-none">
        <Animated.View
          style={[styles.barGround, { opacity: fade(0, 0, 1), transform: [{ translateY }] }]}
          // The large header says the same.
          accessibilityElementsHidden
          importantForAccessibility="no-hide-descendants"
        >
          <MeAvatarHeader type="small" />
        </Animated.View>
        <BarIcon
          icon="home_store_icon"
          label={I18n.t.main_tab_market}
          onPress={() => withAccount(appState, () => NavigationService.navigate({ routeName: 'qvstore_home' }))}
        />
        <BarIcon
          icon="home_message_icon"
          label={I18n.t.messages}
          badge={msgUnreadNum > 0 ? (msgUnreadNum < 100 ? String(msgUnreadNum) : '...') : undefined}
          onPress={() => withAccount(appState, () => NavigationService.navigate({ routeName: 'messages' }))}
        />
      </View>
    </View>
  );
});

/** How many points the user has, and the way to the gifts for them. */
const PointsBadge = observer(() => {
  const { isTrial } = useAppState();
  const { value } = usePoints();
  // Tests the loaded object and not the number, so a user with 0 points sees that 0. A guest, or a
  // user whose points haven't arrived, sees the general text.
  const text =
    isTrial || !value
      ? I18n.t.profile_set_Credit_Exchange
      : I18n.formatString(I18n.t.profile_set_Credit_num, value.points);
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      onPress={() => NavigationService.navigate({ routeName: 'qvstore_home' })}
      style={styles.points}
    >
      <Text style={styles.pointsText} numberOfLines={1}>
        {text}
      </Text>
    </QvTouchableOpacity>
  );
});

interface BarIconProps {
  icon: PictureName;
  /**
   * Read out by screen readers; the icon shows no text of its own.
   */
  label: string;
  /**
   * Text and not a number, as it may be three dots. Left undefined, no badge is drawn.
   */
  badge?: string;
  onPress: () => void;
}

const BarIcon = ({ icon, label, badge, onPress }: BarIconProps) => (
  <QvTouchableOpacity accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.barIcon}>
    <Image source={picture(icon)} />
    {badge && (
      <View style={styles.badge}>
        <Text style={styles.badgeText}>{badge}</Text>
      </View>
    )}
  </QvTouchableOpacity>
);

/**
 * The status bar plus a row of 44, the height of the icons. The page starts its content at this
 * height, so nothing is hidden under the bar at rest.
 */
const BAR_HEIGHT = FIXED_STATUSBAR_HEIGHT + 44;
/** The lower edge of the red ground is part of a circle, deepest in the middle. */
const RADIUS = 2.4 * screen.width;

/**
 * The ground is a full circle whose lowest point lies 162 below the status bar: top is that point
 * less the diameter, and left centres it on the screen. At a width of 400 the radius is 960 and
 * left is -760, and at the screen's sides the edge is about 21 higher than in the middle. In
 * barGround the right padding of 100 keeps the name clear of the icons, which take 2 * 44 + 5 =
 * 93.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.ground },
  content: { paddingTop: BAR_HEIGHT, paddingBottom: 20 },
  ground: {
    position: 'absolute',
    top: FIXED_STATUSBAR_HEIGHT + 162 - 2 * RADIUS,
    left: screen.width / 2 - RADIUS,
    width: 2 * RADIUS,
    height: 2 * RADIUS,
    borderRadius: RADIUS,
    backgroundColor: Colors.themeRed,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    marginHorizontal: pageEdge,
    marginTop: 4,
    marginBottom: 16,
  },
  points: { paddingHorizontal: 12, paddingVertical: 6, borderRadius: 16, backgroundColor: 'rgba(255, 255, 255, 0.25)' },
  pointsText: { ...texts.note, color: '#fff' },
  banner: { marginBottom: 8 },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'flex-end',
    height: BAR_HEIGHT,
    paddingTop: FIXED_STATUSBAR_HEIGHT,
    paddingRight: 5,
  },
  barGround: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    paddingTop: FIXED_STATUSBAR_HEIGHT,
    paddingLeft: pageEdge,
    paddingRight: 100,
    backgroundColor: Colors.themeRed,
  },
  barIcon: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  badge: {
    position: 'absolute',
    top: 4,
    left: 24,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  badgeText: { fontSize: 10, color: Colors.themeRed },
});
