/*
 * Turns the preview of a search into tappable elements, one function for each kind of match. Each
 * function takes the answer, the searched word for highlighting and an `open` callback; a tap
 * hands that callback an analytics label and a destination, so no navigation happens here. Most
 * kinds share the plain row below, threads draw question and answer as two targets, and offers
 * first ask which page is meant.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { OfferItem } from '#/cards/OfferItem';
import { Colors } from '#/core/colors';
import type { Offer } from '#/data/content/cases/Offer';
import type { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { TextHighlight } from '#/widgets/texts/TextHighlight';
import type { Preview } from './queries';

/** Opens a match; `what` names it for analytics. */
export type Open = (what: string, destination: Destination) => void;
/**
 * The `satisfies` check at the end of the table holds each entry to this shape but keeps the
 * table's own keys in its type, so a caller can still index it by exact kind.
 */
type Rows = (found: Preview, q: string, open: Open) => ReactElement[];

/**
 * The flag changes the label alone: slug 'x' gives 'institute_in_x' or 'institute_ex_x', and both
 * lead to the same route.
 */
const openInstitute = (open: Open, slug: string, isChinese = false) =>
  open(`institute_${isChinese ? 'in' : 'ex'}_${slug}`, { routeName: 'institute', params: { slug } });
/**
 * An opportunity is a program under another label: id 'o' with kind 'opportunity' logs
 * 'opportunity_o' but still opens the 'program' route.
 */
const openProgram = (open: Open, programId: string, kind = 'program') =>
  open(`${kind}_${programId}`, { routeName: 'program', params: { programId } });

/**
 * An offer may know its school, its program, both or neither. Each known one adds a choice.
 */
function chooseFrom({ institute, programID }: Offer, open: Open) {
  const { t } = I18n;
  const slug = institute?.slug;
  const actions = [
    ...(slug ? [{ text: t.view_university, run: () => openInstitute(open, slug) }] : []),
    ...(programID ? [{ text: t.view_program, run: () => openProgram(open, programID) }] : []),
  ];
  // With no choices the tap does nothing, rather than opening an empty sheet.
  if (actions.length) ActionSheet.choose(actions);
}

/**
 * Shared by opportunities and programs so that both look alike; only programs pass a time. The
 * default '' leaves the right side blank, and without an institute name either, the second line is
 * dropped.
 */
const programRow = ({ docId, name, instituteNameDisplay }: Program, q: string, onPress: () => void, time = '') => (
  <Row key={docId} q={q} title={name} isBold left={instituteNameDisplay} right={time} onPress={onPress} />
);

/** What shows for each kind of match, by the kind's name in the answer. */
export const matches = {
  institutes: ({ institutes }, q, open) =>
    institutes.map(({ slug, name, isChineseInstitute }) => (
      <Row key={slug} q={q} title={name} onPress={() => openInstitute(open, slug, isChineseInstitute)} />
    )),
  // Takes just the first reply. It gets its own touchable, because question and answer open
  // different pages, and it shows only if the excerpt holds more than white space: ' Answer ' is
  // drawn as 'Answer'. An empty reply list leaves `answer` undefined, which the optional chaining
  // allows for.
  threads: ({ threads }, q, open) =>
    threads.map(({ id: threadID, title, replies: [answer] }) => (
      <View key={threadID} style={styles.row}>
        <QvTouchableOpacity
          onPress={() => open(`question_${threadID}`, { routeName: 'question', params: { threadID } })}
        >
          <TextHighlight highlightWord={q} numberOfLines={2} style={[styles.title, styles.bold]}>
            {title}
          </TextHighlight>
        </QvTouchableOpacity>
        {answer?.content.excerpt.trim() && (
          <QvTouchableOpacity
            onPress={() =>
              open(`reply_${answer.id}`, { routeName: 'answer', params: { threadID, replyID: answer.id } })
            }
          >
            <TextHighlight highlightWord={q} numberOfLines={2} style={styles.answer}>
              {answer.content.excerpt.trim()}
            </TextHighlight>
          </QvTouchableOpacity>
        )}
      </View>
    )),
  opportunities: ({ opportunities }, q, open) =>
    opportunities.map(one => programRow(one, q, () => openProgram(open, one.docId, 'opportunity'))),
  courses: ({ courses }, q, open) =>
    courses.map(({ slug, name }) => (
      <Row
        key={slug}
        q={q}
        title={name}
        onPress={() => open(`course_${slug}`, { routeName: 'course', params: { courseSlug: slug, courseName: name } })}
      />
    )),
  kase: ({ kase }, q, open) =>
    kase.map(({ id: caseId, title }) => (
      <Row
        key={caseId}
        q={q}
        title={title}
        lines={2}
        onPress={() => open(`case_${caseId}`, { routeName: 'case_study', params: { caseId } })}
      />
    )),
  programs: ({ programs }, q, open) =>
    programs.map(one => programRow(one, q, () => openProgram(open, one.docId), one.startTime)),
  // The whole offer goes to the chooser, since its card has two possible destinations.
  offer: ({ offer }, q, open) =>
    offer.map(one => (
      <OfferItem
        key={one.offerID}
        offer={one}
        highlightWord={q}
        onPress={() => chooseFrom(one, open)}
        style={styles.row}
      />
    )),
  news: ({ news }, q, open) =>
    news.map(({ id, title }) => (
      <Row
        key={id}
        q={q}
        title={title}
        lines={2}
        onPress={() => open(`news_${id}`, { routeName: 'news_details', params: { id } })}
      />
    )),
} satisfies Record<string, Rows>;

interface RowProps {
  q: string;
  title: string;
  lines?: number;
  isBold?: boolean;
  /** These two stand below the title. */
  left?: string;
  right?: string;
  onPress: () => void;
}

/**
 * Boolean() matters here: `left || right` can be '', which should count as no second line. The
 * right text gets no highlight word, so a time is never marked even if the user searches for
 * digits.
 */
const Row = ({ q, title, lines = 1, isBold, left, right, onPress }: RowProps) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.row}>
    <TextHighlight highlightWord={q} numberOfLines={lines} style={[styles.title, isBold && styles.bold]}>
      {title}
    </TextHighlight>
    {Boolean(left || right) && (
      <View style={styles.below}>
        <TextHighlight highlightWord={q} numberOfLines={1} style={styles.small}>
          {left}
        </TextHighlight>
        <TextHighlight numberOfLines={1} style={styles.small}>
          {right}
        </TextHighlight>
      </View>
    )}
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  row: {
    marginHorizontal: pageEdge,
    paddingVertical: 12,
    paddingHorizontal: 0,
    gap: 6,
    borderBottomWidth: 1,
    borderColor: Colors.ground,
  },
  title: texts.rowTitle,
  bold: { fontWeight: 'bold' },
  answer: { ...texts.text, color: Colors.text_lv2 },
  below: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  small: { ...texts.note, flexShrink: 1 },
});
