import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET } from '#/core/platform';
import { pageEdge } from './sharedStyles';

/** Stands under what scrolls, in any frame. Its colour goes down through the home indicator, without a `forceInset`. */
export function BottomBar({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const inset = useContext(SafeAreaInsetsContext)?.bottom ?? BOTTOM_INSET;
  return <View style={[styles.bar, { minHeight: 49 + inset, paddingBottom: inset }, style]}>{children}</View>;
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: pageEdge,
    borderTopWidth: 1,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
});
