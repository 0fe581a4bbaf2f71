import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { pageEdge } from './sharedStyles';

/** How wide the lines of each block are, in percent. */
const blocks = [
  [40, 25],
  [90, 90, 90, 90],
  [100, 85, 75, 100, 65],
  [100, 85, 75, 100, 65],
  [100, 85, 75, 100, 65],
];

const rowBlocks = Array.from({ length: 9 }, () => [60, 35]);

/** The grey shape of a page that is still to load; with `rows`, of a list. */
export function Skeleton({ rows = false }) {
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const fade = (toValue: number) => Animated.timing(opacity, { toValue, duration: 800, useNativeDriver: true });
    const pulse = Animated.loop(Animated.sequence([fade(0.4), fade(1)]));
    pulse.start();
    return () => pulse.stop();
  }, [opacity]);
  return (
    <Animated.View style={[styles.page, rows && styles.list, { opacity }]}>
      {(rows ? rowBlocks : blocks).map((lines, block) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they never change
        <View key={block} style={styles.block}>
          {lines.map((width, line) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they never change
            <View key={line} style={[styles.line, { width: `${width}%` }]} />
          ))}
        </View>
      ))}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: pageEdge, paddingTop: 100, gap: 40, overflow: 'hidden', backgroundColor: '#fff' },
  list: { paddingTop: 20, gap: 32 },
  block: { gap: 12 },
  line: { height: 13, borderRadius: 4, backgroundColor: '#eee' },
});
