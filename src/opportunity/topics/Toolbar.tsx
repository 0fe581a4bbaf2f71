/*
 * Draws a white row with a line along its top edge; its children stand at the right end, 10 apart,
 * in a height of at least 49.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';

/** Under the list of a topic. */
export const Toolbar = ({ children }: { children: ReactNode }) => <View style={styles.bar}>{children}</View>;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
    minHeight: 49,
    paddingHorizontal: 15,
    borderTopWidth: 1,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
});
