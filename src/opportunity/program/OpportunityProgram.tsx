/*
 * Lays out the scrolling page of a programme that is not a degree, from its date and place down to
 * the disclaimer. One label made from the docId names the page view, the checklist event and the
 * reservation button, and one Listed object ties the checklist hook to the control beside the
 * date. Sections with nothing to show mostly leave themselves out. The descriptions arrive as
 * HTML, get their link addresses written out, become plain lines, and are then split again into
 * pressable links.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ChecklistControl } from '#/cards/ChecklistControl';
import { ProgramItem } from '#/cards/ProgramItem';
import { ServiceReservationButton } from '#/cards/ServiceReservationButton';
import { type Listed, useChecklist } from '#/cards/useChecklist';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { plainLines } from '#/core/plainText';
import { isIOS } from '#/core/platform';
import { NativeGateway } from '#/core/shell';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { openLogIn } from '#/core/withAccount';
import type { Program } from '#/data/content/program/Program';
import { getProgramChecklistInfo } from '#/data/content/program/programs';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon, type IconName } from '#/widgets/icons/Icon';
import { Row } from '#/widgets/lists/Row';
import { TitledCard } from '#/widgets/lists/TitledCard';
import { Discussion } from './Discussion';
import { LinkedText, withAddresses } from './LinkedText';
import { MajorTile } from './MajorTile';
import { MapModal } from './MapModal';
import { Organizer } from './Organizer';
import { SimilarPrograms } from './SimilarPrograms';

/**
 * Taken off its object, so it is called without a receiver and must not come to depend on this.
 */
const { navigate } = NavigationService;

/** For what the consulting service helps with. It is Chinese in both languages. */
const prompts: Partial<Record<string, string>> = {
  open_phd_position: '想套磁这个教授？',
  summer_school: '想申请这个学校的暑期项目？',
  conference: '想参加这个学术会议？',
  research_assistant: '想获得更多科研机会？',
};

/** An opportunity or a position: when and where it is, who offers it, and what users say of it. */
export function OpportunityProgram({ program }: { program: Program }) {
  // Read while rendering, not once at the top of the module, so that a later render takes the
  // texts that I18n holds by then.
  const { t } = I18n;
  const { docId, basic, opportunityKind, relatedFos } = program;
  const label = `opportunity_${docId}`;
  // Without either flag the page view still goes out, but with an undefined opportunity_type.
  const hasKind = program.isOpportunity || program.isHighSchoolOpportunity;
  usePageView(label, { opportunity_type: hasKind ? program.opportunityKindKey : undefined });

  // Both useChecklist here and ChecklistControl in WhenAndWhere get this object. Its key, kind and
  // event have to stay the same for the two, or they would speak of different items.
  const listed: Listed = {
    item: basic,
    source_kind: 'program',
    source_key: docId,
    read: getProgramChecklistInfo,
    event: label,
  };
  // Discussion gets this as its onLike, which links a like there to the checklist state of this
  // page.
  const { refresh } = useChecklist(listed);
  // Undefined for a kind without an entry, such as lecture_forum. The list then has no extra space
  // at its end, and the reservation button gets no label.
  const prompt = prompts[opportunityKind];
  return (
    <>
      <ScrollView
        style={styles.ground}
        contentContainerStyle={prompt && styles.aboveButton}
        keyboardShouldPersistTaps="handled"
      >
        <ProgramItem program={program} isCard={false} />
        <WhenAndWhere program={program} listed={listed} />
        {relatedFos.length > 0 && (
          <TitledCard title={t.matched_major} style={styles.strip}>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              style={styles.wide}
              contentContainerStyle={styles.majors}
            >
              {relatedFos.map(major => (
                <MajorTile key={major.key} major={major} size={35} defaultTab="opportunity" style={styles.major} />
              ))}
            </ScrollView>
          </TitledCard>
        )}
        <Organizer
          title={['activity', 'lecture_forum'].includes(opportunityKind) ? t.published_by : t.organizer}
          program={program}
        />
        <Paragraphs program={program} />
        <Discussion program={program} onLike={refresh} />
        <SimilarPrograms title={t.similar_opportunities} programs={program.completedSimilarOpportunities} />
        <More kind={program.opportunityKindDisplay} />
        <Text style={styles.disclaimer}>{`${t.disclaimer}:\n${t.opportunity_disclaimer}`}</Text>
      </ScrollView>
      <ServiceReservationButton label={prompt} from={label} event={label} />
    </>
  );
}

/**
 * Each fact has its own condition, and the frame around them stays even when none is met. The
 * begin of a position is shown for open_phd_position alone.
 */
function WhenAndWhere({ program, listed }: { program: Program; listed: Listed }) {
  const { t } = I18n;
  const { opportunityKind, year, termType, dateDisplay, startTime, isExpired, address } = program;
  // A missing year takes its word with it: with only the term 'Fall' the result is 'Fall'. Chinese
  // parts are joined without spaces. The trim removes the space that an empty term leaves behind
  // in English, so that the comparison with '' below holds.
  const begin = [...(year ? [year, t.year_str] : []), termType].join(I18n.isChinese ? '' : ' ').trim();
  // Either part may be empty. '2026-03-01' without a start time would keep a space at its end, and
  // two empty parts would give a single space, which would pass the check for '' and show a bare
  // clock.
  const time = `${dateDisplay} ${startTime}`.trim();
  // Offers the date alone as a deadline, without the start time. An expired programme shows a word
  // in place of the control, so the question is not used then.
  const question = {
    opportunityKind: program.opportunityKindDisplay,
    chekclistKind: program.opportunityKindChecklist,
    deadlines: [dateDisplay],
  };
  return (
    <View style={styles.facts}>
      {opportunityKind === 'open_phd_position' && begin !== '' && (
        <Fact icon="calendar">
          <Text style={styles.fact}>{begin}</Text>
        </Fact>
      )}
      {time !== '' && (
        <Fact icon="clock-o">
          <Text style={styles.fact}>{time}</Text>
          {isExpired ? (
            <Text style={styles.text}>{t.expired}</Text>
          ) : (
            <ChecklistControl {...listed} question={question} />
          )}
        </Fact>
      )}
      {address !== '' && <Address address={address.trim()} place={program.opportunityGPS} />}
    </View>
  );
}

/**
 * The children follow the icon in one row. A text with the fact style takes the free width and so
 * pushes what comes after it, a control or an arrow, to the right edge.
 */
const Fact = ({ icon, children }: { icon: IconName; children: ReactNode }) => (
  <View style={styles.row}>
    <Icon name={icon} size={15} color={Colors.text_lv3} style={styles.icon} />
    {children}
  </View>
);

/** Opens the map where the place is known. */
function Address({ address, place }: { address: string; place: Program['opportunityGPS'] }) {
  // Used by the iOS branch of openMap only; on Android it stays false and MapModal is not mounted.
  const [isMapOpen, setMapOpen] = useState(false);
  // The same row serves both cases. Blue words and the arrow appear only with a place, when the
  // row can be pressed.
  const fact = (
    <Fact icon="map-marker">
      <Text style={[styles.fact, place && { color: Colors.themeBlue }]}>{address}</Text>
      {place && <Icon name="angle-right" size={20} color={Colors.text_lv3} />}
    </Fact>
  );
  // Has to come after useState, since hooks must run in the same order on each render, even if a
  // place appears later.
  if (!place) return fact;

  // The dialog takes the longitude first, and both as strings: a latitude of 48.1 and a longitude
  // of 11.5 go out as '11.5', '48.1'.
  const openMap = () =>
    isIOS ? setMapOpen(true) : NativeGateway.mapDialog(`${place.longitude}`, `${place.latitude}`, address);
  return (
    <>
      <QvTouchableOpacity accessibilityRole="link" onPress={openMap}>
        {fact}
      </QvTouchableOpacity>
      {isMapOpen && <MapModal address={address} place={place} onClose={() => setMapOpen(false)} />}
    </>
  );
}

/** Some are only for those who have an account. */
const Paragraphs = observer(({ program }: { program: Program }) => {
  // Logging in changes this while the page is open, and the observer then lets the locked texts
  // appear without a new visit.
  const { isTrial } = useAppState();
  // The addresses must be written out before plainLines removes the tags that hold them. The
  // filter looks at the finished text, so a description that comes out empty or as '0' disappears
  // together with its title.
  const paragraphs = program.detailCards
    .flatMap(card => card.paragraphs)
    .map(({ title, description_html, is_trial }) => ({
      title,
      text: plainLines(withAddresses(description_html)),
      is_trial,
    }))
    .filter(({ text }) => text && text !== '0');
  // A paragraph is locked only if it is marked and the user is a guest; a guest reads the unmarked
  // ones as usual.
  return paragraphs.map(({ title, text, is_trial }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they stay where they are, and some have no title
    <TitledCard key={index} title={title}>
      {isTrial && is_trial ? (
        <QvTouchableOpacity accessibilityRole="link" onPress={() => openLogIn()} style={styles.locked}>
          <Text style={styles.link}>{I18n.t.click_to_apply}</Text>
        </QvTouchableOpacity>
      ) : (
        <LinkedText text={text} />
      )}
    </TitledCard>
  ));
});

/**
 * Both rows open the same list without parameters, so the kind changes the words of the first row
 * and not what is listed. English appends the kind with no space between, so the translated text
 * has to end in one.
 */
function More({ kind }: { kind: string }) {
  const { t } = I18n;
  const sameKind = t.see_more_same_kind_opportunities;
  const openList = () => navigate({ routeName: 'opportunity_list' });
  return (
    <TitledCard title={t.see_more} style={styles.more}>
      <View style={styles.wide}>
        <Row title={I18n.isChinese ? sameKind : sameKind + kind} onPress={openList} />
        <Row title={t.see_all_opportunities} separator={false} onPress={openList} />
      </View>
    </TitledCard>
  );
}

/**
 * The negative margins of locked let a press area 44 high take only 44 - 10 - 10 = 24 in the
 * layout. In the same way wide reaches past the sides by pageEdge. The 130 below the content keeps
 * the disclaimer clear of the reservation button.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.ground },
  aboveButton: { paddingBottom: 130 },

  facts: { marginBottom: 8, paddingHorizontal: pageEdge, backgroundColor: '#fff' },
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  icon: { width: 16, textAlign: 'center' },
  text: { ...texts.text, color: Colors.text_lv2 },
  fact: { ...texts.text, flex: 1, paddingVertical: 8, color: Colors.text_lv2 },

  /** From edge to edge. */
  wide: { marginHorizontal: -pageEdge },
  strip: { paddingBottom: 0 },
  majors: { paddingHorizontal: 10 },
  // A long word makes a tile wider.
  major: { minWidth: 70, maxWidth: 100, minHeight: 92, paddingHorizontal: 5, paddingBottom: 15 },
  locked: { alignSelf: 'flex-start', height: 44, justifyContent: 'center', marginVertical: -10 },
  link: { ...texts.text, color: Colors.themeBlue, textDecorationLine: 'underline' },
  more: { paddingBottom: 0 },
  disclaimer: { ...texts.note, margin: pageEdge, marginTop: 5 },
});
