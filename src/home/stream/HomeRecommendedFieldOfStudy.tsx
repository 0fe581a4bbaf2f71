/*
 * Draws a card for one side of a field of study, such as its history or its salaries, and opens
 * the field's page of the matching kind when pressed. A table maps a section key to a title, a
 * function that picks the text out of the field, and the kind of page to open. The component looks
 * the key up once and takes both the words and the navigation parameters from that entry, so a new
 * side needs only a new line in the table.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { FieldOfStudy } from '#/data/content/fos/FieldOfStudy';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { imageSource } from '#/widgets/pictures/imageSource';

interface Section {
  /** Follows the field's name. */
  title: string;
  text: (field: FieldOfStudy) => string;
  /** The page that tells more. */
  dbPageKind: string;
}

/**
 * The value type admits undefined, so the compiler makes readers handle a key that is not listed.
 * Entries may share a page: introduction and history both lead to get_to_knew.
 */
const sections: Record<string, Section | undefined> = {
  introduction: { title: '简介', text: field => field.overview, dbPageKind: 'get_to_knew' },
  history: { title: '发展历史', text: field => field.history, dbPageKind: 'get_to_knew' },
  subfields: { title: '子专业概览', text: field => field.subfieldsOverview, dbPageKind: 'start_to_learn' },
  gaokao: { title: '高考学生比例', text: field => field.ratioIntro, dbPageKind: 'gaokao' },
  studyabroad: { title: '留学概况', text: field => field.applicationOverview, dbPageKind: 'study_abroad' },
  career: { title: '就业形势', text: field => field.careerOverview, dbPageKind: 'find_a_job' },
  salary: { title: '薪资水平', text: field => field.salaryOverview, dbPageKind: 'find_a_job' },
};

interface Props {
  data: FieldOfStudy;
  sectionKey: string;
  /** Runs before the field opens. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** One side of a field of study among recommendations. */
export function HomeRecommendedFieldOfStudy({ data, sectionKey, onPress, style }: Props) {
  const section = sections[sectionKey];
  // The key is a plain string, so it may name no entry; then nothing is drawn instead of a card
  // without words.
  if (!section) return null;
  const { fosKey, iconUrl, localizedName } = data;
  const { title, text, dbPageKind } = section;
  return (
    <QvTouchableWithoutFeedback
      onPress={() => {
        onPress?.();
        NavigationService.navigate({ routeName: 'field_of_study', params: { fosKey, dbPageKind } });
      }}
    >
      <View style={[styles.card, style]}>
        <Image source={imageSource(iconUrl)} style={styles.icon} />
        <View style={styles.words}>
          <Text style={styles.title}>{localizedName + title}</Text>
          <Text numberOfLines={2} style={styles.text}>
            {text(data)}
          </Text>
        </View>
      </View>
    </QvTouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, backgroundColor: '#fff' },
  icon: { width: 48, height: 48, borderRadius: 24 },
  words: { flex: 1, gap: 4 },
  title: texts.sectionTitle,
  text: { ...texts.text, color: Colors.text_lv2 },
});
