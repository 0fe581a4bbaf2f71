/*
 * Draws a small label for a role, taking its text from a table of known tags and falling back to
 * the caller's `otherwise`.
 */
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';

/**
 * An unknown tag gives undefined here, so without `otherwise` the pill stays without text.
 */
const labels: Record<string, string> = { 'tvj:user': '成员', 'tvj:admin': '管理员' };

/** What somebody is in the campus community. */
export const RolePill = ({ role, otherwise }: { role?: string; otherwise?: string }) => (
  <Text style={[styles.pill, otherwise !== undefined && role !== 'tvj:admin' && styles.member]}>
    {labels[role ?? ''] ?? otherwise}
  </Text>
);

const styles = StyleSheet.create({
  pill: {
    minWidth: 38,
    paddingHorizontal: 6,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 10,
    lineHeight: 16,
    textAlign: 'center',
    color: Colors.themeRed,
    backgroundColor: '#fdeeed',
  },
  member: { color: Colors.tag, backgroundColor: '#e8f5ff' },
});
