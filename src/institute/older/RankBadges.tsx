/*
 * Draws pairs of badge and rank in a row that wraps, leaving out ranks that aren't above 0; the
 * badge is also the key, so it may occur only once in the list.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { type PictureName, picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';

/** Ranks, each behind the badge of its ranking; 0 stands for none. */
export const RankBadges = ({ ranks }: { ranks: [badge: PictureName, rank: number][] }) => (
  <View style={styles.row}>
    {ranks.map(
      ([badge, rank]) =>
        rank > 0 && (
          <View key={badge} style={styles.rank}>
            <Image source={picture(badge)} style={styles.badge} resizeMode="contain" />
            <Text style={styles.number}>{rank}</Text>
          </View>
        ),
    )}
  </View>
);

/**
 * columnGap separates the ranks within a line, rowGap the lines once they wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 4 },
  rank: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  badge: { width: 20, height: 18 },
  number: { ...texts.text, color: Colors.text_lv2 },
});
