/*
 * Lays out the undergraduate tab from a single loaded admission record, which is handed down to
 * the blocks for fees, requirements and results. OpenPrograms stands between them but takes
 * nothing from the record: it makes its own request, so it can appear later than the rest. The
 * blocks read ready-made rows from the record's getters and decide for themselves whether they
 * have enough to show.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { InstituteRoute } from '#/institute/InstituteRoute';
import { useInstitutePage } from '#/institute/page';
import { texts } from '#/widgets/frame/sharedStyles';
import { StarRating } from '#/widgets/inputs/StarRating';
import { Facts } from '#/widgets/lists/Facts';
import { InfoRow } from '#/widgets/lists/InfoRow';
import { Section, Separator, SubSection } from '#/widgets/lists/Section';
import { EntrancePage } from './EntrancePage';
import { OpenPrograms } from './OpenPrograms';
import { getUndergraduateAdmission } from './queries';
import { ToolResources } from './sections';
import type { UndergraduateAdmission } from './UndergraduateAdmission';

type Props = { admission: UndergraduateAdmission };

/** How one becomes an undergraduate of a foreign institute. */
export function Undergraduate() {
  // Taken from the page's context, so that the discussion tool switches the tab of the page
  // already open and doesn't open a new one.
  const { changeTab } = useInstitutePage();
  return (
    <EntrancePage view="bachelor" request={getUndergraduateAdmission}>
      {admission => (
        <>
          <Section title={I18n.t.institute_v2_Key_information_apply} rows={admission.keyFacts} labelWidth={60} />
          <ToolResources
            tools={[
              [
                '测本科申请把握',
                'institute_navigation_pen',
                () => InstituteRoute.toOverseasAssessment('undergraduate'),
              ],
              ['申请讨论', 'institute_navigation_msg', () => changeTab('community')],
              ['专业选择', 'institute_navigation_learn'],
              ['暑期学校', 'institute_navigation_house'],
              ['暑期科研', 'institute_navigation_key'],
              ['奖学金咨询', 'institute_navigation_dollar'],
              ['学长学姐一对一', 'institute_navigation_people'],
            ]}
          />
          <OpenPrograms />
          <Fees admission={admission} />
          <Requirements admission={admission} />
          <Results admission={admission} />
        </>
      )}
    </EntrancePage>
  );
}

/**
 * A table whose heading is put in front of the fee rows, so that headings and figures share the
 * same column widths; row 0 is therefore the grey one. The first cell serves as the key, which
 * requires the labels of the fee rows to differ. The length is compared with 0 because a bare 0
 * would be rendered, and React Native rejects a number outside a Text.
 */
const Fees = ({ admission: { fees } }: Props) =>
  fees.length > 0 && (
    <Section title={I18n.t.institute_v2_Undergraduate_Fee}>
      {[['', '州内', '州外'], ...fees].map((cells, row) => (
        <View key={cells[0]} style={[styles.row, row === 0 && styles.grey]}>
          {cells.map((cell, column) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: columns stay in their order
            <Text key={column} style={[styles.cell, column === 0 && styles.head]}>
              {cell}
            </Text>
          ))}
        </View>
      ))}
    </Section>
  );

/**
 * A selectivity of 0 counts as unknown and hides the stars, and the row of test scores needs at
 * least one score. The remaining requirements follow as plain rows, with the same label width of
 * 130 so that all values start at one edge.
 */
const Requirements = ({ admission: { selectivity, scores, requirements } }: Props) => (
  <Section title={I18n.t.institute_v2_Undergraduate_Application_Request}>
    {selectivity > 0 && (
      <InfoRow
        label="录取难度"
        labelWidth={130}
        value={
          // The stars fill from the right.
          <View style={styles.mirrored}>
            <StarRating star={selectivity} hollow />
          </View>
        }
      />
    )}
    {scores.length > 0 && <InfoRow label="标准考试成绩" labelWidth={130} value={<Facts look="chip" rows={scores} />} />}
    <Facts rows={requirements} labelWidth={130} />
  </Section>
);

/**
 * Either list is enough for the section to appear. The line between them needs both, or it would
 * separate something from nothing.
 */
const Results = ({ admission: { results, averages } }: Props) =>
  results.length + averages.length > 0 && (
    <Section title={I18n.t.institute_v2_Undergraduate_Admission}>
      <Facts look="tile" rows={results} />
      {results.length > 0 && averages.length > 0 && <Separator />}
      <SubSection title="学生成绩分布" look="line" rows={averages} />
    </Section>
  );

/**
 * The first column takes 0.75 of 2.75 shares, about 27% of the width left after gaps and padding.
 * The mirrored view is flipped about its own centre, so alignSelf keeps it as narrow as its stars;
 * stretched over the whole row, the flip would throw them to the opposite edge.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 6, paddingHorizontal: 8, paddingVertical: 10 },
  grey: { backgroundColor: Colors.ground },
  cell: { ...texts.text, flex: 1 },
  head: { flex: 0.75 },
  mirrored: { alignSelf: 'flex-start', transform: [{ scaleX: -1 }] },
});
