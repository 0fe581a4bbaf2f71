import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';

/** The pictures of a post: the first across the whole width, or from three on three side by side. */
export function ImageStrip({ images }: { images: string[] }) {
  if (!images.length) return null;
  const shown = images.slice(0, images.length < 3 ? 1 : 3);
  const more = images.length - 3;
  return (
    <View style={styles.strip}>
      {shown.map((uri, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a post may hold the same picture twice
        <View key={index} style={[styles.frame, { height: shown.length === 1 ? 142 : 79 }]}>
          <Image source={{ uri }} style={StyleSheet.absoluteFill} />
          {index === 2 && more > 0 && (
            <View style={styles.veil}>
              <Text style={styles.more}>{`+${more}`}</Text>
            </View>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', gap: 5 },
  frame: { flex: 1, backgroundColor: Colors.ground },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
  },
  more: { fontSize: 20, color: '#fff' },
});
