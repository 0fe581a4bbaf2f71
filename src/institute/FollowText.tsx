/*
 * Draws the follow state that its owner passes in and holds none itself. Presses are ignored while
 * a change is under way.
 */
import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import type { InstituteFollow } from './useInstituteFollow';

/** Follows an institute from a bar. */
export const FollowText = ({ follow: { on, busy, press } }: { follow: InstituteFollow }) => (
  <TouchableOpacity onPress={press} disabled={busy} accessibilityRole="button">
    <Text style={styles.text}>{on ? I18n.t.unfollow : I18n.t.follow}</Text>
  </TouchableOpacity>
);

/**
 * The padding belongs to the text inside the touchable, so it widens the area that can be pressed.
 */
const styles = StyleSheet.create({ text: { padding: 10, fontSize: 14, color: Colors.text_lv1 } });
