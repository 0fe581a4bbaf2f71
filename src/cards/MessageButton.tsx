/*
 * Draws the message icon with a count of unread messages on its corner. A press hands the
 * navigation to `withAccount` as a callback, together with the app state, instead of navigating
 * directly.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

/** Opens the messages and says how many are unread. */
export const MessageButton = observer(() => {
  const appState = useAppState();
  // Read during render, so that `observer` tracks both. Trial users get no badge, nor does a count
  // of 0; 99 shows as "99", and from 100 on it is "..." to keep the badge small.
  const { isTrial, msgUnreadNum: unread } = appState;
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={I18n.t.messages}
      hitSlop={12}
      style={styles.messages}
      onPress={() => withAccount(appState, () => NavigationService.navigate({ routeName: 'messages' }))}
    >
      <Image source={picture('home_xiaoxi')} style={styles.icon} />
      {!isTrial && unread > 0 && <Text style={styles.badge}>{unread < 100 ? unread : '...'}</Text>}
    </QvTouchableOpacity>
  );
});

/**
 * The badge is positioned absolutely, so it overlaps the icon and its coming and going doesn't
 * move anything.
 */
const styles = StyleSheet.create({
  messages: { marginLeft: 16 },
  icon: { width: 20, height: 20 },
  badge: {
    position: 'absolute',
    top: -5,
    left: 11,
    minWidth: 12,
    minHeight: 12,
    paddingHorizontal: 3,
    borderRadius: 6,
    backgroundColor: Colors.themeRed,
    color: '#fff',
    fontSize: 8,
    lineHeight: 12,
    textAlign: 'center',
    overflow: 'hidden',
  },
});
