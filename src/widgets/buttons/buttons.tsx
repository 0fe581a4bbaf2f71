/*
 * Holds the small red buttons, a shadowed one that fits its label, and a wide pill. They share the
 * red base and label styles but differ in what blocks a press: `FollowButton` stops while loading,
 * `ShadowButton` when disabled, and `Button` only when it has no handler.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '#/core/colors';
import { multiStyle } from '#/core/platform';
import { I18n } from '#/i18n/I18n';
import { QvTouchableHighlight, QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Styles {
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

interface FollowButtonProps extends Styles {
  followed?: boolean;
  onPress?: () => void;
  /** A spinner takes the label's place, and presses are ignored. */
  loading?: boolean;
  /** Labels in place of "Follow" and "Followed". */
  text?: { followed?: string; unfollowed?: string };
}

/**
 * A function rather than a constant, so the language is looked up on each render.
 */
const smallWidth = () => (I18n.isChinese ? 65 : 80);

export function FollowButton({ followed, onPress, loading, text, style, textStyle }: FollowButtonProps) {
  // `text` replaces both labels at once: with only `unfollowed` given, a followed button would
  // have an empty label. `ThemeRedButton` gets by with that one, as it never passes `followed`.
  const { followed: on, unfollowed: off } = text ?? { followed: I18n.t.unfollow, unfollowed: I18n.t.follow };
  // Fixed for the standard labels, where it also wins over a width in `style`; just a minimum for
  // custom ones, which may be longer.
  const width = smallWidth();
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      disabled={loading || !onPress}
      onPress={onPress}
      style={[styles.red, styles.small, followed && styles.followed, style, text ? { minWidth: width } : { width }]}
    >
      {loading ? (
        <ActivityIndicator color="#fff" />
      ) : (
        <Text style={[styles.label, textStyle]} numberOfLines={1}>
          {followed ? on : off}
        </Text>
      )}
    </QvTouchableOpacity>
  );
}

/** Looks like `FollowButton`, for any small action. */
export const ThemeRedButton = ({ title, ...rest }: { title?: string; onPress?: () => void; loading?: boolean }) => (
  <FollowButton {...rest} text={{ unfollowed: title }} style={{ width: smallWidth() }} />
);

interface ShadowButtonProps extends Styles {
  title?: string;
  onPress?: () => void;
  /**
   * Dims the button and blocks the press on the title; `children` are dimmed too but keep taking
   * presses.
   */
  disable?: boolean;
  underlayColor?: string;
  /** Content that handles its own presses, in place of the title. */
  children?: ReactNode;
}

export function ShadowButton({
  title,
  onPress,
  disable,
  underlayColor,
  children,
  style,
  textStyle,
}: ShadowButtonProps) {
  // With `children`, the touchable is left out altogether, so `title`, `onPress`, `underlayColor`
  // and `textStyle` have no effect.
  return (
    <View style={[styles.red, styles.fitted, disable && styles.disabled, style]}>
      {children ?? (
        <QvTouchableHighlight
          accessibilityRole="button"
          underlayColor={underlayColor ?? 'transparent'}
          disabled={disable}
          onPress={onPress}
          style={styles.whole}
        >
          <Text style={[styles.label, styles.title, textStyle]}>{title}</Text>
        </QvTouchableHighlight>
      )}
    </View>
  );
}

interface ButtonProps extends Styles {
  text?: string;
  /**
   * Its absence is the one thing that blocks presses here.
   */
  onClick?: () => void;
  /** Dims the button; what a press does is up to `onClick`. */
  disable?: boolean;
}

/**
 * The veil lies over the label as well, so the whole pill looks paler while the press still
 * reaches `onClick`.
 */
export const Button = ({ text, onClick, disable, style, textStyle }: ButtonProps) => (
  <QvTouchableOpacity accessibilityRole="button" disabled={!onClick} onPress={onClick} style={[styles.pill, style]}>
    <Text style={[styles.label, styles.pillLabel, textStyle]}>{text}</Text>
    {disable && <View style={styles.veil} />}
  </QvTouchableOpacity>
);

/**
 * `overflow: 'hidden'` on the pill trims the veil to the round ends; the radius of 22 is half the
 * height.
 */
const styles = StyleSheet.create({
  red: {
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.themeRed,
    ...multiStyle<ViewStyle>({
      ios: { shadowColor: Colors.themeRed, shadowRadius: 4, shadowOpacity: 0.4, shadowOffset: { width: 0, height: 1 } },
      android: { elevation: 3 },
    }),
  },
  small: { height: 30, paddingHorizontal: 5 },
  /** As wide as its label, also in a column. */
  fitted: { alignSelf: 'center' },
  followed: { backgroundColor: 'rgba(235,84,73,0.9)' },
  disabled: { opacity: 0.4 },
  label: { color: '#fff', textAlign: 'center' },
  whole: { alignSelf: 'stretch', borderRadius: 5 },
  title: { paddingVertical: 8, paddingHorizontal: 10 },
  pill: {
    width: 212,
    height: 44,
    borderRadius: 22,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.themeRed,
  },
  pillLabel: { fontSize: 16, fontWeight: 'bold' },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.4)' },
});
