import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** So many dashes, spread over the width. `style` gives them their colour. */
export const DashLine = ({ lineNumber, style }: { lineNumber: number; style?: StyleProp<ViewStyle> }) => (
  <View style={styles.line}>
    {Array.from({ length: lineNumber }, (_, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: all are alike
      <View key={index} style={[styles.dash, style]} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  dash: { width: 4, height: 1, marginTop: 2 },
});
