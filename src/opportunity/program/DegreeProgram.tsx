/*
 * Lays out a degree programme as a column of cards, with a bar to apply below them. Most cards
 * vanish when the record has nothing for them. The deadlines, tests, materials and contact also
 * take corrections: all of them share one report function, which remembers the sections reported
 * and writes to the editors again when the user leaves. The deadlines are tied to the user's
 * checklist as well, and the official links are shown only to users with an account.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { CaseCard, openCase } from '#/cards/CaseCard';
import { ChecklistControl } from '#/cards/ChecklistControl';
import { ProgramItem } from '#/cards/ProgramItem';
import { type Listed, useChecklist } from '#/cards/useChecklist';
import { Colors } from '#/core/colors';
import { logFailure } from '#/core/failures';
import { webAddress } from '#/core/links';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { openLogIn } from '#/core/withAccount';
import { feedbackProgram } from '#/data/community/feedback';
import type { Program } from '#/data/content/program/Program';
import { getProgramChecklistInfo } from '#/data/content/program/programs';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { KeyboardAwareScrollView } from '#/widgets/inputs/KeyboardAwareScrollView';
import { Facts } from '#/widgets/lists/Facts';
import { FoldableSectionHeader } from '#/widgets/lists/FoldableSectionHeader';
import { Row } from '#/widgets/lists/Row';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { TagLabel } from '#/widgets/texts/TagLabel';
import { AdviserBar } from '../AdviserBar';
import { InfoCorrectionPanel, type Item, orange } from './InfoCorrectionPanel';
import { MajorTile } from './MajorTile';
import { Organizer } from './Organizer';
import { SimilarPrograms } from './SimilarPrograms';

/** What it takes to be admitted, and where to apply. */
export function DegreeProgram({ program }: { program: Program }) {
  const { t } = I18n;
  const { docId, examScores, applicationMaterials, officialInfo, relatedCases } = program;
  const { name, phone, email } = officialInfo;
  // Blank parts are dropped, so a contact with only a phone and an email gives two lines, and one
  // with nothing gives no section.
  const contact = [name, phone, email].filter(Boolean);
  // Without a usable address the bar gets no onApply at all.
  const webLink = webAddress(program.info.link);
  // Made once for the screen, so that all sections add to the same set.
  const report = useReports(docId);
  usePageView(`program_${docId}`);
  return (
    <>
      <KeyboardAwareScrollView style={styles.ground}>
        <ProgramItem program={program} isCard={false} style={styles.head} />
        <Organizer title={t.published_by} program={program} />
        <Deadlines program={program} report={report} />
        <ItemSection
          title={t.program_standardized_test}
          items={examScores.map(({ key, ...rest }) => ({ name: key, ...rest }))}
          report={report}
        />
        <ItemSection title={t.program_application_materials} items={applicationMaterials} report={report} />
        <OfficialLinks program={program} />
        {contact.length > 0 && (
          <FoldedSection title={t.program_contact} report={report}>
            <Text style={styles.text}>{contact.join('\n')}</Text>
          </FoldedSection>
        )}
        <SimilarPrograms title={t.program_related_programs} programs={program.completedSimilarPrograms} />
        <Majors program={program} />
        {relatedCases.length > 0 && (
          <TitledCard title={t.related_cases}>
            {relatedCases.map(one => (
              <View key={one.id} style={styles.wide}>
                <CaseCard caseStudy={one} onPress={openCase} />
                <View style={sharedStyles.separator} />
              </View>
            ))}
          </TitledCard>
        )}
        <QvTouchableOpacity
          accessibilityRole="link"
          onPress={() => NavigationService.navigate({ routeName: 'disclaimer' })}
          style={styles.disclaimer}
        >
          <Text style={styles.link}>{t.disclaimer}</Text>
        </QvTouchableOpacity>
      </KeyboardAwareScrollView>
      <AdviserBar
        onApply={
          webLink
            ? () => NavigationService.navigate({ routeName: 'program_apply_webview', params: { webLink } })
            : undefined
        }
      />
    </>
  );
}

/** Reports on a section, which is known by its title. */
type Report = (section: string) => (correction?: { tags: string[]; description: string }) => Promise<unknown>;

/** When the user leaves, the editors hear once more of each section that was reported. */
function useReports(programId: string): Report {
  // Changed in place and never drawn, so adding to it needs no redraw. The function given to
  // useState makes the set once, and it stays the same for as long as the screen lives.
  const [sections] = useState(() => new Set<string>());
  useEffect(
    () => () => {
      // Goes out with no tags and no description, once for each section however often it was
      // reported: two reports on the deadlines and one on the materials give two messages here.
      // Nobody is left on the screen to be told of a failure, so it is only logged.
      for (const section of sections)
        feedbackProgram(programId, section, []).catch(error => logFailure('Report not sent', error));
    },
    [programId, sections],
  );
  // Takes its arguments in two steps: a section binds its title, and the panel calls the rest,
  // with a correction or without one.
  return section => correction => {
    // Noted before the request is made, so a section whose report fails is still written about on
    // leaving.
    sections.add(section);
    // Without a correction the editors get an empty list of tags and no description.
    return feedbackProgram(programId, section, correction?.tags ?? [], correction?.description);
  };
}

function Deadlines({ program, report }: { program: Program; report: Report }) {
  const { t } = I18n;
  const { docId, basic, deadlinesInfo, isExpired, opportunityKindChecklist } = program;
  // One state for the whole card: the mark on any row opens or closes the same panel, and all the
  // marks change together.
  const [isCorrecting, setCorrecting] = useState(false);
  // Given both to the hook here and to the control on each row, so that they speak of the same
  // checklist entry.
  const listed: Listed = {
    item: basic,
    source_kind: 'program',
    source_key: docId,
    read: getProgramChecklistInfo,
    event: `program_${docId}`,
  };
  // Stands above the early return, as hooks must run in the same order on every render.
  const { refresh } = useChecklist(listed);
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    // Runs once on mounting, even when there are no deadlines to show.
    refresh();
  }, []);

  if (!deadlinesInfo.length) return null;
  // What the control asks about when the programme is listed. Three deadlines on two different
  // days give two dates to choose from, in the order of their first appearance.
  const question = {
    opportunityKind: t.offer_program,
    chekclistKind: opportunityKindChecklist,
    // Some are for the same day.
    deadlines: [...new Set(deadlinesInfo.map(({ date }) => date))],
  };
  // The panel below makes tags only of items that have a value, so each deadline's name serves as
  // its value too. A deadline without a name gets a row but no tag.
  return (
    <TitledCard title={t.program_deadlines}>
      {deadlinesInfo.map(({ date, name }) => (
        <View key={date + name} style={styles.deadline}>
          <Text style={styles.text}>{date}</Text>
          {name !== '' && <TagLabel text={name} style={styles.name} />}
          <QvTouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={t.program_are_these_correct}
            accessibilityState={{ expanded: isCorrecting }}
            onPress={() => setCorrecting(!isCorrecting)}
            style={styles.doubt}
          >
            <Image source={picture(isCorrecting ? 'program_doubt_selected' : 'program_doubt')} />
          </QvTouchableOpacity>
          <View style={styles.control}>
            {isExpired ? (
              <Text style={styles.text}>{t.expired}</Text>
            ) : (
              <ChecklistControl {...listed} question={question} />
            )}
          </View>
        </View>
      ))}
      {isCorrecting && (
        <InfoCorrectionPanel
          items={deadlinesInfo.map(({ name }) => ({ name, value: name }))}
          onReport={report(t.program_deadlines)}
        />
      )}
    </TitledCard>
  );
}

/**
 * What a section needs in order to be shown and corrected. The title is also the name under which
 * reports on the section are sent.
 */
interface SectionProps {
  title: string;
  /**
   * The contact section has none; its panel then offers no tags and takes text alone.
   */
  items?: Item[];
  report: Report;
}

/** Unfolded, it takes corrections. */
const FoldedSection = ({ title, items, report, children }: SectionProps & { children: ReactNode }) => (
  <TitledCard title={title}>
    <FoldableSectionHeader withSeparator={false} leftContent={<View style={styles.folded}>{children}</View>}>
      <InfoCorrectionPanel items={items} onReport={report(title)} />
    </FoldableSectionHeader>
  </TitledCard>
);

/**
 * Shows a row for each item that has a value, but passes on all the items, as the panel also
 * explains those that have only a description. Of one item with a value and one with just a
 * description, the first gets a row and both reach the panel. If no item has a value, the section
 * is left out, descriptions included. A value of 0 counts as none.
 */
function ItemSection({ items = [], ...section }: SectionProps) {
  const rows = items.flatMap(({ name, value }) => (value ? { label: name, value } : []));
  return rows.length ? (
    <FoldedSection items={items} {...section}>
      <Facts rows={rows} look="chip" colors={orange} />
    </FoldedSection>
  ) : null;
}

/** For those who have an account. */
const OfficialLinks = observer(({ program }: { program: Program }) => {
  const { t } = I18n;
  // Read inside an observer, so that logging in replaces the picture with the links.
  const { isTrial } = useAppState();
  const { link, admissionLink } = program.officialInfo;
  // The titles are keys here and again in the list below, so the two must differ in each language.
  const addresses = { [t.program_official_program_link]: link, [t.program_official_admission_link]: admissionLink };
  // Leaves out a link whose address is missing or can't be used, and keeps the other.
  const links = Object.entries(addresses).flatMap(([title, address]) => {
    const uri = webAddress(address);
    return uri ? { title, uri } : [];
  });
  // Checked before the account, so that nobody is asked to sign in for links that don't exist.
  if (!links.length) return null;
  return (
    <TitledCard title={t.program_official_content}>
      {isTrial ? (
        <QvTouchableOpacity accessibilityRole="button" accessibilityLabel={t.sign_in} onPress={() => openLogIn()}>
          <Image source={picture('program_blurry_login')} resizeMode="contain" style={styles.blurred} />
        </QvTouchableOpacity>
      ) : (
        <View style={styles.wide}>
          {links.map(({ title, uri }) => (
            <Row
              key={title}
              title={title}
              separator={false}
              onPress={() => NavigationService.navigate({ routeName: 'webview', params: { uri, session: true } })}
            />
          ))}
        </View>
      )}
    </TitledCard>
  );
});

/**
 * Left out when no major is related to the programme.
 */
const Majors = ({ program: { relatedFos } }: { program: Program }) =>
  relatedFos.length ? (
    <TitledCard title={I18n.t.program_relevant_major}>
      <View style={styles.majors}>
        {relatedFos.map(major => (
          <MajorTile key={major.key} major={major} size={40} style={styles.major} />
        ))}
      </View>
    </TitledCard>
  ) : null;

/**
 * Three majors fill a line: 3 × 33.3% is 99.9%, just under the full width, so the third isn't
 * wrapped. The doubt button is 44 wide to be easy to hit, but its margins of -8 on both sides let
 * it take only 28 in the row.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.ground },
  head: { marginBottom: 8 },
  text: texts.text,
  folded: { flex: 1, minHeight: 44, justifyContent: 'center' },
  /** Rows that have a margin of their own. */
  wide: { marginHorizontal: -pageEdge },

  deadline: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  name: { flexShrink: 1, maxWidth: 120, marginRight: 0 },
  doubt: { width: 44, height: 44, marginHorizontal: -8, alignItems: 'center', justifyContent: 'center' },
  control: { flexGrow: 1, alignItems: 'flex-end' },

  blurred: { width: '100%', height: 100 },
  majors: { flexDirection: 'row', flexWrap: 'wrap' },
  major: { width: '33.3%', paddingHorizontal: 4, paddingVertical: 8 },
  disclaimer: { alignSelf: 'center', height: 44, justifyContent: 'center', marginBottom: 10, paddingHorizontal: 15 },
  link: { ...texts.note, textDecorationLine: 'underline' },
});
