/*
 * Draws one row of a list of institutes: logo, name, translated name, place and, if a ranking is
 * asked for, the rank at the end. The row holds no state; it looks the rank up on the institute at
 * each render and hands the same institute back to `whenTapped`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { testLabel } from '#/core/platform';
import type { Institute } from '#/data/content/institute/Institute';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { imageSource } from '#/widgets/pictures/imageSource';
import { TextHighlight } from '#/widgets/texts/TextHighlight';

interface Props {
  institute: Institute;
  /** Shows its place in this ranking, or else that of the field `fosKey` there. */
  rankingKey?: string;
  /**
   * Has no effect without `rankingKey`, because the lookup is then skipped.
   */
  fosKey?: string;
  highlightWord?: string;
  /** Without it the row takes no presses. */
  whenTapped?: (institute: Institute) => void;
}

/** An institute in a list. */
export function InstituteItem({ institute, rankingKey, fosKey, highlightWord, whenTapped }: Props) {
  // When both names are equal, the second text gets `false` as its child and stays empty, so the
  // name isn't read twice.
  const { name, translatedName, logoUrl } = institute;
  // 0 stands for "no rank" here, and the figure is drawn from 1 upwards. The test `rank > 0` also
  // matters for React Native: a bare `rank &&` would put the number 0 outside a `Text`, which it
  // refuses to render.
  const rank = rankingKey ? institute.getRankingIndexForKey(rankingKey, fosKey) : 0;
  return (
    <QvTouchableHighlight
      {...testLabel(name)}
      disabled={!whenTapped}
      onPress={() => whenTapped?.(institute)}
      underlayColor={Colors.tapEffectColor}
      style={styles.touch}
    >
      <View style={styles.row}>
        <Image source={imageSource(logoUrl)} resizeMode="contain" style={styles.logo} />
        <View style={styles.words}>
          <TextHighlight highlightWord={highlightWord} numberOfLines={2} style={styles.name}>
            {name}
          </TextHighlight>
          <TextHighlight highlightWord={highlightWord} numberOfLines={1} style={styles.small}>
            {translatedName !== name && translatedName}
          </TextHighlight>
          <Text numberOfLines={1} style={styles.small}>
            {institute.placeName}
          </Text>
        </View>
        {rank > 0 && <Text style={styles.rank}>{rank}</Text>}
      </View>
    </QvTouchableHighlight>
  );
}

const styles = StyleSheet.create({
  touch: { backgroundColor: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12, paddingHorizontal: pageEdge },
  logo: { width: 50, height: 50, borderRadius: 25 },
  words: { flex: 1, gap: 2 },
  name: texts.sectionTitle,
  small: texts.note,
  rank: { ...texts.figure, minWidth: 44, textAlign: 'center', color: Colors.text_low },
});
