/*
 * Lays out what an introduction tells of an institute: one component for Chinese institutes,
 * another for foreign ones. Both take a ready Introduction, pick single facts from its institute
 * through rows, and pass its lists of ratios and people on to charts and grids. Most sections
 * stand behind a check of their list's length, so a title doesn't appear over nothing. The one
 * piece of state kept here is whether the list of departments is folded.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { AlumniGrid } from '#/cards/AlumniGrid';
import { Colors } from '#/core/colors';
import type { Institute } from '#/data/content/institute/Institute';
import { I18n } from '#/i18n/I18n';
import { useInstitutePage } from '#/institute/page';
import { RatioBar } from '#/widgets/charts/RatioBar';
import { texts } from '#/widgets/frame/sharedStyles';
import { type FactOf, Facts, rows } from '#/widgets/lists/Facts';
import { Section, Separator, SubSection } from '#/widgets/lists/Section';
import { FoldLink } from '#/widgets/texts/FoldLink';
import { FoldRow } from './FoldRow';
import type { Introduction, Ratio } from './Introduction';

/** What only Chinese institutes tell of themselves. */
export function ChineseDetails({ introduction }: { introduction: Introduction }) {
  const { slug } = useInstitutePage();
  // The lists come ready to draw, while institute still has to be asked for each fact by its path.
  const { institute, chineseStudents, destinations, facilities, alumni } = introduction;
  // The section on culture and history has no length check, unlike those above it, so its title
  // shows even for an institute without a single known fact. The separator between facilities and
  // destinations needs both lists, or it would stand at an edge.
  return (
    <>
      <Departments departments={institute.getSchoolAndDepartments} />
      {chineseStudents.length > 0 && (
        <Section title={I18n.t.institute_v2_Students}>
          <Ratios ratios={chineseStudents} />
        </Section>
      )}
      {facilities.length + destinations.length > 0 && (
        <Section>
          <SubSection isLarge title={I18n.t.institute_v2_facilities} look="tile" rows={facilities} />
          {facilities.length > 0 && destinations.length > 0 && <Separator />}
          {destinations.length > 0 && (
            <SubSection isLarge title={I18n.t.institute_v2_atmosphere}>
              <Ratios ratios={destinations} />
            </SubSection>
          )}
        </Section>
      )}
      <Section title={I18n.t['institute_v2_Culture_&_History']}>
        <Facts
          lines={3}
          rows={rows(institute, [
            ['建校时间', 'info.founding_year'],
            ['校庆日期', 'info.anniversary'],
            ['校训', 'info.motto'],
            ['历史文化', 'info.history'],
          ])}
        />
        {alumni.length > 0 && (
          <>
            <Separator />
            <SubSection isLarge title={I18n.t.institute_v2_Alums}>
              <AlumniGrid
                slug={slug}
                people={alumni.map(({ id, cnName, profile }) => ({ id, name: cnName, profile }))}
              />
            </SubSection>
          </>
        )}
      </Section>
    </>
  );
}

/**
 * Each entry is a label, then a path into the institute or a function of it, then options. With 12
 * crimes and 3400 students the last one gives "12/3400"; with 0 crimes it gives the 0 itself, and
 * the row is left out.
 */
const campus: FactOf<Institute>[] = [
  ['校园位置', 'info.campus_setting'],
  ['地理位置', 'info.location', { separator: true }],
  ['校园面积', 'campus.campus_size'],
  ['校园', 'info.campus', { separator: true }],
  ['宿舍', 'info.dorms'],
  ['是否强制住宿', 'undergraduate.housing.forced_housing'],
  ['走读生比例', 'undergraduate.housing.percentage_living_out'],
  ['宿舍类型', 'undergraduate.housing.types_of_housing', { separator: true }],
  ['体育培养', 'info.sports', { separator: true }],
  [
    '犯罪率（犯罪数量/学生数量）',
    ({ totalCrime, totalStudents }) => totalCrime && `${totalCrime}/${totalStudents || ''}`,
    { labelWidth: 200 },
  ],
];

export function ForeignDetails({
  introduction: { institute, foreignStudents, alumniNames },
}: {
  introduction: Introduction;
}) {
  // Worked out before the markup because its length decides on the section and on the separator. A
  // founding year of 1861 reads 1861年, while a year of 0 gives no row at all, so the suffix never
  // stands alone.
  const history = rows(institute, [
    ['建校时间', 'info.founding_year', { format: year => `${year}年` }],
    ['校史', 'info.history'],
    ['有趣事实', 'info.facts'],
  ]);
  // The names of alumni serve as keys, so they have to differ from each other.
  return (
    <>
      {foreignStudents.length > 0 && (
        <Section title={I18n.t.institute_v2_Students}>
          <SubSection title="学生数量">
            <Ratios ratios={foreignStudents} />
          </SubSection>
        </Section>
      )}
      <Section title={I18n.t.institute_v2_Campus} rows={rows(institute, campus)} lines={3} labelWidth={110} />
      {history.length + alumniNames.length > 0 && (
        <Section>
          <SubSection isLarge title={I18n.t['institute_v2_Culture_&_History']} rows={history} lines={3} />
          {history.length > 0 && alumniNames.length > 0 && <Separator />}
          <SubSection isLarge title={I18n.t.institute_v2_Alums} rows={[]}>
            {alumniNames.map(name => (
              <Text key={name} style={styles.text}>
                {name}
              </Text>
            ))}
          </SubSection>
        </Section>
      )}
    </>
  );
}

/** The link is there for a short list, too. */
function Departments({ departments }: { departments: Institute['getSchoolAndDepartments'] }) {
  // The hook has to stay above the length check in the return, since React needs the same hooks on
  // each render.
  const [folded, setFolded] = useState(true);
  // Of seven departments the first five show until the link is pressed. Rows are keyed by name, so
  // those five stay mounted and keep their own open or closed state when the rest appear. Only the
  // first starts open.
  return (
    departments.length > 0 && (
      <Section title={I18n.t.institute_v2_Departments}>
        {(folded ? departments.slice(0, 5) : departments).map(({ name, description }, index) => (
          <FoldRow key={name} label={name} isOpen={index === 0}>
            <Text style={[styles.text, { color: Colors.text_lv2 }]}>{description}</Text>
          </FoldRow>
        ))}
        <FoldLink folded={folded} onPress={() => setFolded(!folded)} texts={['展开全部院系', '收起全部院系']} />
      </Section>
    )
  );
}

/**
 * The key joins title and ratio of the left side, so two bars may share a title as long as their
 * ratios differ.
 */
const Ratios = ({ ratios }: { ratios: Ratio[] }) =>
  ratios.map(ratio => <RatioBar key={`${ratio.left.title} ${ratio.left.ratio}`} {...ratio} />);

const styles = StyleSheet.create({
  text: { ...texts.text, marginBottom: 8 },
});
