/*
 * Shows the avatar, the name and the number of days for the signed-in account, in a large or a
 * small form, and opens the personal center on a press. A guest sees the invitation to log in
 * instead of a name, and withAccount stands before the navigation. Being an observer, it follows
 * changes of the account.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { NavigationService } from '#/core/navigation';
import { testLabel } from '#/core/platform';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Avatar } from '#/widgets/pictures/Avatar';
import { daysWord } from '../position/positions';

interface Props {
  /**
   * Picks the sizes, and lets the line about the days wrap to two lines in the normal form but not
   * in the small one.
   */
  type: 'normal' | 'small';
}

/** Who the user is, and for how long already. */
export const MeAvatarHeader = observer(({ type }: Props) => {
  const appState = useAppState();
  const account = appState.accountInfo?.account;
  // Without an account this is 0, which hides the line; a guest whose account has days does see
  // it.
  const days = account?.days ?? 0;
  const size = sizes[type];
  return (
    <QvTouchableOpacity
      {...testLabel('test_avatar_header')}
      accessibilityRole="button"
      onPress={() => withAccount(appState, () => NavigationService.navigate({ routeName: 'personal_center' }))}
      style={styles.header}
    >
      <Avatar completeUrl={account?.avatarUrl} style={[styles.avatar, size.avatar]} />
      <View style={styles.texts}>
        <Text style={[styles.name, size.name]} numberOfLines={1}>
          {appState.isTrial ? I18n.t.profile_log_in : account?.userName}
        </Text>
        {days > 0 && (
          <Text style={styles.days} numberOfLines={type === 'normal' ? 2 : 1}>
            {`${I18n.t.position_has_worked}${days} ${daysWord(days)}`}
          </Text>
        )}
      </View>
    </QvTouchableOpacity>
  );
});

/**
 * Each radius is half the side, 32 of 64 and 12 of 24, which makes the avatar a circle.
 */
const sizes = {
  normal: StyleSheet.create({
    avatar: { width: 64, height: 64, borderRadius: 32 },
    name: { fontSize: 18, lineHeight: 24 },
  }),
  small: StyleSheet.create({
    avatar: { width: 24, height: 24, borderRadius: 12 },
    name: { fontSize: 16, lineHeight: 20 },
  }),
};

/**
 * flexShrink on both the header and its texts lets a long name be cut short instead of pushing its
 * neighbours aside.
 */
const styles = StyleSheet.create({
  header: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { borderColor: '#fff' },
  texts: { flexShrink: 1 },
  name: { color: '#fff', fontWeight: 'bold' },
  days: { ...texts.note, color: '#fff' },
});
