/*
 * Draws an offer of admission as a row, with a coloured tag for the decision, and offers the ways
 * on from it. The row only reports a press through `onPress`; `openOffer` takes an offer as its
 * first argument and can be given there. It gathers the pages that can be opened for the offer and
 * lets the user choose among them in an action sheet.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { decisions, toDecision } from '#/data/content/cases/decisions';
import type { Offer } from '#/data/content/cases/Offer';
import { I18n } from '#/i18n/I18n';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { ActionSheet } from '#/widgets/pickers/ActionSheet';
import { ExpandableText } from '#/widgets/texts/ExpandableText';
import { TextHighlight } from '#/widgets/texts/TextHighlight';

/** What the institute has decided. */
export function OfferDecisionTag({ decision, onPress }: { decision: string; onPress?: () => void }) {
  // `toDecision` turns the raw string into a key of `decisions`. The `text` found there is itself
  // a key of `I18n.t`, not the words to show, so the label is looked up in the current language
  // below.
  const { text, color } = decisions[toDecision(decision)];
  return (
    <QvTouchableWithoutFeedback
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      hitSlop={10}
      onPress={onPress}
    >
      <View style={[styles.tag, { minWidth: I18n.isChinese ? 44 : 70, backgroundColor: color }]}>
        <Text style={styles.decision}>{I18n.t[text]}</Text>
      </View>
    </QvTouchableWithoutFeedback>
  );
}

/** Where most cards lead: to the institute or the programme. */
export function openOffer({ institute, program, programID: programId }: Offer, hasProgram = Boolean(program)) {
  // Called below without its object, so `navigate` must not depend on `this`.
  const { navigate } = NavigationService;
  // An offer may have no institute; the empty slug then keeps the university out of the choices.
  const { slug = '' } = institute ?? {};
  const university = {
    text: I18n.t.view_university,
    run: () => navigate({ routeName: 'institute', params: { slug } }),
  };
  const degree = { text: I18n.t.view_program, run: () => navigate({ routeName: 'program', params: { programId } }) };
  // Each entry needs the id its page is opened with. A slug and a `programId` with `hasProgram`
  // give two choices; the same offer without an institute gives only the programme. `hasProgram`
  // defaults to whether the offer carries a `program`, and a caller can overrule that, but a
  // missing `programId` still drops the entry.
  const actions = [...(slug ? [university] : []), ...(hasProgram && programId ? [degree] : [])];
  // With nothing to open, no sheet appears and the press has no effect.
  if (actions.length) ActionSheet.choose(actions);
}

interface Props {
  offer: Offer;
  highlightWord?: string;
  /** Only offers whose institute or programme the service knows take presses. */
  onPress?: (offer: Offer) => void;
  style?: StyleProp<ViewStyle>;
}

/** An offer of admission in a list. */
export function OfferItem({ offer, highlightWord, onPress, style }: Props) {
  const { institute, isKnown, programName, note, decision, decisionDateDisplay, sourceDisplay } = offer;
  // A press needs both a handler and a known offer. The tag inside gets no `onPress`, so it is
  // disabled and isn't announced as a button of its own.
  return (
    <QvTouchableHighlight
      disabled={!onPress || !isKnown}
      onPress={() => onPress?.(offer)}
      underlayColor={Colors.tapEffectColor}
      style={[styles.card, style]}
    >
      <View style={styles.content}>
        <View style={styles.row}>
          <TextHighlight highlightWord={highlightWord} style={styles.institute}>
            {institute?.name}
          </TextHighlight>
          <Text style={styles.small}>{decisionDateDisplay}</Text>
        </View>
        <TextHighlight highlightWord={highlightWord} numberOfLines={2} style={styles.program}>
          {programName}
        </TextHighlight>
        {note !== '' && <ExpandableText content={note} unfoldedLineNumber={1} />}
        <View style={styles.row}>
          <OfferDecisionTag decision={decision} />
          <Text style={styles.small}>{I18n.t.offer_list_source_from + sourceDisplay}</Text>
        </View>
      </View>
    </QvTouchableHighlight>
  );
}

/**
 * `marginLeft: 'auto'` in `small` pushes the date and the source to the right end of their rows.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 12, paddingHorizontal: pageEdge, backgroundColor: '#fff' },
  content: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  institute: { ...texts.text, flex: 1, color: Colors.text_lv2 },
  program: texts.sectionTitle,
  small: { ...texts.note, marginLeft: 'auto' },
  tag: { height: 24, paddingHorizontal: 4, borderRadius: 3, alignItems: 'center', justifyContent: 'center' },
  decision: { ...texts.note, color: '#fff' },
});
