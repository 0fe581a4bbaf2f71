/*
 * Shows a foreign institute's facts under its cover, with its ranked majors and some questions.
 * The component first brings the institute's data into the shape the charts and lists take, then
 * offers each piece to `TitledSections` under the key of its title. Names of majors come from the
 * store of fields of study, the rest from the institute itself. Tapping a major opens its field,
 * while the link to more questions goes back to the caller.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { StewardButton } from '#/cards/StewardButton';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import type { Tag } from '#/data/community/Tag';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { RatioBar } from '#/widgets/charts/RatioBar';
import { RingChart } from '#/widgets/charts/RingChart';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { shareBar, TitledSections } from '#/widgets/lists/TitledSections';
import { imageSource } from '#/widgets/pictures/imageSource';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { Preview } from './CardStrip';
import { DatabasePage } from './DatabasePage';
import { ForeignHeader } from './ForeignHeader';
import { QuestionStrip } from './QuestionStrip';
import { RankBadges } from './RankBadges';

interface Props {
  institute: Institute;
  tag?: Tag;
  onMoreQuestions: () => void;
}

/** What is known of a foreign institute. */
export const ForeignDatabase = observer(({ institute, tag, onMoreQuestions }: Props) => {
  const { t } = I18n;
  // Taken off the store and called without it, so the function must not depend on `this` being set
  // by the call.
  const { getFosNameByKey } = useAppState().fieldOfStudyStore;
  const { numUndergraduateStudent: undergraduates, numGradStudent: graduates, discussions } = institute;
  // `RingChart` takes `text` where the data has `title`; all other properties of a group are
  // passed on unchanged.
  const groups = institute.studentDiversity.map(({ title: text, ...slice }) => ({ ...slice, text }));
  // A major whose key has no name is dropped: returning an empty array adds nothing in `flatMap`.
  // Three rankings with one unknown key give two rows, and with no known key the list is empty and
  // its section gets no content.
  const majors = institute.fosRankings.flatMap(major => {
    const name = getFosNameByKey(major.key);
    return name ? <RankedMajor key={major.key} name={name} major={major} /> : [];
  });
  // An empty text is returned as it is and not wrapped, so the section can tell that there is
  // nothing to show.
  const text = (content: string) => content && <ExpandableText content={content} />;
  // Sections follow the order of this list. The bar of students needs both numbers: with 12000
  // undergraduates and 0 graduates it is left out, since there would be nothing to compare. The
  // steward's button is outside `DatabasePage`, so it does not scroll with the content.
  return (
    <View style={{ flex: 1 }}>
      <DatabasePage
        institute={institute}
        onCover={<Image source={imageSource(institute.logoUrl)} style={styles.logo} />}
      >
        <ForeignHeader institute={institute} tag={tag} style={{ paddingTop: 20 }} />
        <TitledSections
          sections={[
            ['institute_location', text(institute.location)],
            ['institute_campus', text(institute.campus)],
            ['institute_sports', text(institute.sports)],
            [
              'institute_student_distribution',
              undergraduates > 0 && graduates > 0 && (
                <RatioBar
                  left={{ title: t.ugrd, ratio: undergraduates, color: '#a4db1d' }}
                  right={{ title: t.grad, ratio: graduates, color: '#24a8ff' }}
                />
              ),
            ],
            ['institute_student_diversity', groups.length > 0 && <RingChart slices={groups} />],
            ['institute_out_of_state_student_ratio', shareBar(institute.outOfStatePercentage)],
            ['institute_crime_rate', shareBar(institute.crimeRate)],
            ['institute_history_and_culture', text(institute.history)],
            ['institute_facts', text(institute.facts)],
            ['institute_alumni', text(institute.alumni)],
            ['institute_major_ranking', majors.length > 0 && <FoldableList startIndex={3} contents={majors} />],
          ]}
        />
        {discussions.length > 0 && (
          <Preview title={t.institute_internalQA} more={{ text: t.institute_moreQA, onPress: onMoreQuestions }}>
            <QuestionStrip questions={discussions} />
          </Preview>
        )}
      </DatabasePage>
      <StewardButton label="需要更多资源？" />
    </View>
  );
});

/**
 * The ranking comes in whole as `major`, because React keeps `key` for itself and would not pass
 * it on as a prop. Its own key then becomes the `fosKey` of the page that a tap opens.
 */
function RankedMajor({ name, major }: { name: string; major: Institute['fosRankings'][number] }) {
  const { key: fosKey, iconUrl, cn, quorvan, global } = major;
  return (
    <QvTouchableOpacity
      style={styles.major}
      onPress={() => NavigationService.navigate({ routeName: 'field_of_study', params: { fosKey } })}
      accessibilityRole="link"
    >
      <Image source={imageSource(iconUrl)} style={styles.icon} />
      <View style={styles.words}>
        <Text style={styles.name} numberOfLines={2}>
          {name}
        </Text>
        <RankBadges
          ranks={[
            ['ic_foreign_fos_cn', cn],
            ['ic_foreign_fos_quorvan', quorvan],
            ['ic_foreign_fos_global', global],
          ]}
        />
      </View>
      <Icon name="angle-right" size={20} color={Colors.text_low} />
    </QvTouchableOpacity>
  );
}

/**
 * The logo is 50 high and its margin of -20 lets it hang 20 below the cover. The `paddingTop` of
 * 20 given to `ForeignHeader` makes room for that part, so the two numbers must change together.
 * `words` takes the width left between icon and arrow, which lets long names wrap.
 */
const styles = StyleSheet.create({
  logo: { width: 50, height: 50, marginLeft: 20, marginBottom: -20, borderRadius: 25, backgroundColor: '#fff' },
  major: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  icon: { width: 50, height: 50 },
  words: { flex: 1, gap: 4 },
  name: texts.sectionTitle,
});
