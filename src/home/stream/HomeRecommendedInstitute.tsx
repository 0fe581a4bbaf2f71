/*
 * Draws a card with an institute's name, its counts of programs and experiences, its place and its
 * cover, and opens the institute by its slug when pressed. The place line and the cover are left
 * out when there is nothing to put in them.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { NavigationService } from '#/core/navigation';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

interface Props {
  data: Institute;
  num_programs: number;
  num_cases: number;
  /** Runs before the institute opens. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An institute among recommendations, with what the service knows of it. */
export function HomeRecommendedInstitute({ data, num_programs, num_cases, onPress, style }: Props) {
  const { slug, name, coverUrl, country_data, state, state_en, city_data, isChineseInstitute } = data;
  // The filter drops empty and absent parts, as well as the false that stands third when the
  // institute is not Chinese. With country A, state B and city C, a Chinese institute reads A，B，C
  // and another one A，B.
  const place = [country_data, I18n.isChinese ? state : state_en, isChineseInstitute && city_data].filter(Boolean);
  return (
    <QvTouchableWithoutFeedback
      onPress={() => {
        onPress?.();
        NavigationService.navigate({ routeName: 'institute', params: { slug } });
      }}
    >
      <View style={[styles.card, style]}>
        <View style={styles.words}>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.small}>{`${num_programs}个项目, ${num_cases}个经验`}</Text>
          {place.length > 0 && <Text style={styles.small}>{place.join('，')}</Text>}
        </View>
        {coverUrl !== '' && <Image source={{ uri: coverUrl }} style={styles.cover} />}
      </View>
    </QvTouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, padding: 12, backgroundColor: '#fff' },
  words: { flex: 1, gap: 4 },
  name: texts.pageTitle,
  small: texts.note,
  cover: { width: 115, height: 72, borderRadius: 4 },
});
