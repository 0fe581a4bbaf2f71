/*
 * Shows the teachers of an institute, its key disciplines and its laboratories, all from one
 * Academics record that SectionPage loads. Faculty draws the introduction and the figures that are
 * known. Groups draws both kinds of lists as foldable rows, and its children are a function that
 * decides how the entries of one row look. Disciplines become a single run of names, while
 * laboratories get a line each that opens a web page if there is one.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { SectionPage } from '#/institute/SectionPage';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { rows } from '#/widgets/lists/Facts';
import { FoldableList } from '#/widgets/lists/FoldableList';
import { InfoRow } from '#/widgets/lists/InfoRow';
import { Section, Separator, SubSection } from '#/widgets/lists/Section';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { type Academics, honours } from './Academics';
import { FoldRow } from './FoldRow';
import { getAcademics } from './queries';

/** Who teaches at a Chinese institute, and where its research stands out. */
export const TeachersTab = () => (
  <SectionPage view="teachers" request={getAcademics}>
    {academics => (
      <>
        <Faculty academics={academics} />
        <Groups title={I18n.t.institute_v2_Key_Disciplines} groups={academics.disciplines}>
          {entries => <Text style={styles.text}>{entries.map(({ name }) => name).join('，')}</Text>}
        </Groups>
        <Groups title={I18n.t.institute_v2_Characteristic_training} groups={academics.laboratories}>
          {entries =>
            entries.map(({ name, url }) => (
              <QvTouchableOpacity
                key={name}
                onPress={() => NavigationService.navigate({ routeName: 'webview', params: { uri: url } })}
                disabled={!url}
                accessibilityRole="link"
              >
                <Text style={[styles.text, url && styles.link]}>{name}</Text>
              </QvTouchableOpacity>
            ))
          }
        </Groups>
      </>
    )}
  </SectionPage>
);

function Faculty({ academics }: { academics: Academics }) {
  const { introduction, studentTeacherRatio } = academics;
  // Reads the paths of the honours table from this record. The one entry with a format shows its
  // ratio with two decimals, so 0.5 becomes 0.50.
  const known = rows(academics, honours);
  // The introduction is always passed on, but the ratio and the honours bring their own
  // separators, so leaving one out leaves no stray line. The test for more than 0 also hides a
  // ratio of 0.
  return (
    <Section title={I18n.t.institute_v2_Academic_Background}>
      <SubSection title="师资介绍">
        <ExpandableText content={introduction} foldTexts={['展开全文', '收起全文']} />
      </SubSection>
      {studentTeacherRatio > 0 && (
        <>
          <Separator />
          <InfoRow label="生师比" value={studentTeacherRatio} />
        </>
      )}
      {known.length > 0 && (
        <>
          <Separator />
          <SubSection title="师资背景" look="line" rows={known} />
        </>
      )}
    </Section>
  );
}

interface GroupsProps {
  title: string;
  /**
   * Taken from the getter so that it follows what Academics returns. Disciplines fit as well,
   * because both getters return the result of the same method.
   */
  groups: Academics['laboratories'];
  /**
   * Called once for each group, with the entries of that group only.
   */
  children: (entries: Academics['laboratories'][number]['entries']) => ReactNode;
}

/**
 * Academics has already dropped empty groups, so each count is at least 1 and no row opens onto
 * nothing. Only the first row starts open. Labels are the keys and must differ within a section.
 */
const Groups = ({ title, groups, children }: GroupsProps) =>
  groups.length > 0 && (
    <Section title={title}>
      <FoldableList
        link
        startIndex={4}
        contents={groups.map(({ label, entries }, index) => (
          <FoldRow key={label} label={label} count={entries.length} isOpen={index === 0}>
            {children(entries)}
          </FoldRow>
        ))}
      />
    </Section>
  );

/**
 * Text comes first where the two are combined, so the colour of link wins. An entry without a url
 * keeps the plain colour and its touchable is disabled, so no web view opens without an address.
 */
const styles = StyleSheet.create({
  text: { ...texts.text, color: Colors.text_lv3 },
  link: { color: '#2B8AEC' },
});
