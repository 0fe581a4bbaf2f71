/*
 * Draws a checklist as a card whose parts depend on what it was made from. The table `kinds`
 * holds, for each kind, functions that read those parts from the checklist's source, and
 * `ChecklistCard` lays out whichever exist. Opportunities are the exception: while their source
 * still has an id they are drawn by the shared `OpportunityItem`. The same card also serves as
 * bare content inside a selectable row, where it has no frame, link or press of its own.
 * `detailsOf` gives other pages the destination that the card's link uses.
 */
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import type { Destination } from '#/app/routes';
import { OpportunityItem, openOpportunity } from '#/cards/OpportunityItem';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon, type IconName } from '#/widgets/icons/Icon';
import { imageSource } from '#/widgets/pictures/imageSource';
import { type Checklist, type ChecklistKind, ChecklistNewStatus } from './Checklist';

interface Looks {
  /** Only what the checklist says: it stands within a row that has its own frame and presses. */
  asContent?: boolean;
}

/**
 * Each part may be missing: without `title` the checklist's own is used, and without the others
 * that piece of the card is left out.
 */
interface Kind {
  /** What stands above the title, beside where the checklist comes from. */
  head?: (checklist: Checklist) => string;
  /**
   * An empty result also falls back to the checklist's own title.
   */
  title?: (checklist: Checklist) => string;
  /**
   * Gives what `imageSource` takes: the address of a picture or the name of a built-in one.
   */
  icon?: (checklist: Checklist) => string;
  /**
   * A fact with an empty text is skipped. One with an icon is kept to a single line, one without
   * may wrap.
   */
  facts?: (checklist: Checklist) => { icon?: IconName; text: string }[];
  /** An outlined label before the count of tasks. */
  label?: (checklist: Checklist) => string;
  /** Where "details" leads. */
  details?: (checklist: Checklist) => Destination;
}

/**
 * Positions use all of this as well, and opportunities share its `details`, because the source is
 * read in the same way for them.
 */
const program: Kind = {
  head: ({ source }) => source.program.instituteNameDisplay,
  title: ({ source }) => source.program.name,
  facts: ({ deadlineDateDisplay, source }) => [
    { icon: 'clock-o', text: deadlineDateDisplay },
    { icon: 'map-marker', text: source.program.address },
  ],
  label: ({ source }) => source.program.opportunityKindDisplay,
  details: ({ source }) => ({ routeName: 'program', params: { programId: source.key } }),
};

/**
 * Custom checklists have no entry, so they show only a title and a count, and `detailsOf` gives
 * undefined for them.
 */
const kinds: Partial<Record<ChecklistKind, Kind>> = {
  program,
  position: program,
  // Its card is that of all opportunities.
  opportunity: { details: program.details },
  kase: {
    // With `||`, an empty address is replaced by the built-in picture too, not just a missing one.
    icon: ({ source }) => source.kase.fieldOfStudy?.iconURL || 'ic_case_unknown',
    // `dict` decides whether the case has a title of its own; if it has none, the checklist's
    // title stands in.
    title: ({ source: { kase }, title }) => (kase.dict.title ? kase.title : title),
    // Joins what is known into one fact without an icon, so that it may wrap.
    facts({ source: { kase } }) {
      const { t } = I18n;
      const facts: [words: string, value: string | number][] =
        kase.category === 'gaokao'
          ? [
              [t.case_gaokao_year, kase.year],
              [t.case_gaokao_province, kase.province],
            ]
          : [
              [t.case_apply_degree, kase.degreeDisplay],
              [t.case_apply_year, kase.year],
            ];
      // The empty array adds nothing to the flattened result, so an unknown value takes its words
      // with it. With no degree and the year 2016, only the sentence about the year is left. With
      // neither, the joined text is '' and the card draws no line at all.
      const known = facts.flatMap(([words, value]) => (value ? I18n.formatString(words, value) : []));
      return [{ text: known.join('\u3000') }];
    },
    details: ({ source }) => ({ routeName: 'case_study', params: { caseId: source.key } }),
  },
  tutorial: { details: ({ source }) => ({ routeName: 'tutorial', params: { tutorialId: source.key } }) },
};

/** The page of what a checklist was made from. */
export const detailsOf = (checklist: Checklist) => kinds[checklist.kindKey ?? 'custom']?.details?.(checklist);

/**
 * An opportunity opens its own page by the key of its source; all other kinds open their tasks by
 * the id of the checklist.
 */
const open = ({ id, kindKey, source: { key } }: Checklist) =>
  NavigationService.navigate(
    kindKey === 'opportunity'
      ? { routeName: 'opportunity_detail', params: { opportunityId: key } }
      : { routeName: 'tasks', params: { checklistID: id } },
  );

/** A checklist as a card, by what it was made from. */
export function ChecklistCard({ checklist, asContent }: Looks & { checklist: Checklist }) {
  const { kindKey, source, tasks, finishedTaskCount, status } = checklist;
  const { opportunity } = source;
  // One that has been deleted is known by the checklist alone.
  if (kindKey === 'opportunity' && opportunity.basic.id) {
    return (
      <OpportunityItem
        data={opportunity}
        {...(asContent ? { style: styles.bare } : { style: sharedStyles.card, onPress: openOpportunity })}
      />
    );
  }
  // The empty object lets a kind without an entry be taken apart like the others, with every part
  // undefined.
  const { head, title, icon, facts, label, details }: Kind = kinds[kindKey ?? 'custom'] ?? {};
  const isExpired = status === ChecklistNewStatus.Expired;
  // The stamp belongs to the framed card only. Where it is drawn, the facts and the bottom row
  // keep a right margin of 88, so that they do not run under the picture, which is 100 wide in the
  // corner. An expired checklist shown as content gets neither stamp nor margin.
  const stamped = isExpired && !asContent;
  const count = (
    <Text style={[styles.count, status === ChecklistNewStatus.Completed && styles.done]}>
      {`${finishedTaskCount}/${tasks.length}`}
    </Text>
  );
  // Stands beside the head if the kind has one, otherwise beside the title, so it appears once.
  const referer = kindKey && kindKey !== 'custom' && source.refererDisplay && (
    <Text style={texts.note} numberOfLines={1}>
      {source.refererDisplay}
    </Text>
  );
  const name = (
    <Text style={[texts.sectionTitle, styles.grow]} numberOfLines={2}>
      {title?.(checklist) || checklist.title}
    </Text>
  );
  // An expired card cannot be pressed, so its tasks no longer open from here, but its link to the
  // details is still drawn.
  return (
    <Frame
      asContent={asContent}
      style={isExpired && styles.expired}
      onPress={isExpired ? undefined : () => open(checklist)}
    >
      {icon && <Image source={imageSource(icon(checklist))} style={styles.icon} />}
      <View style={styles.body}>
        {head && (
          <View style={styles.row}>
            <Text style={[texts.note, styles.grow]} numberOfLines={1}>
              {head(checklist)}
            </Text>
            {referer}
          </View>
        )}
        <View style={styles.row}>
          {name}
          {!head && referer}
        </View>
        {facts?.(checklist).map(
          fact =>
            fact.text !== '' && (
              <Text key={fact.text} style={[texts.note, stamped && styles.besideStamp]} numberOfLines={fact.icon && 1}>
                {fact.icon && <Icon name={fact.icon} size={12} color={Colors.text_lv3} />}
                {fact.icon && ' '}
                {fact.text}
              </Text>
            ),
        )}
        <View style={[styles.row, stamped && styles.besideStamp]}>
          {label && <Text style={styles.label}>{label(checklist)}</Text>}
          {count}
          <View style={styles.grow} />
          {details && !asContent && (
            <QvTouchableWithoutFeedback
              accessibilityRole="link"
              accessibilityLabel={I18n.t.check_details}
              onPress={() => NavigationService.navigate(details(checklist))}
            >
              <Text style={styles.details}>
                {`${I18n.t.check_details} `}
                <Icon name="angle-right" size={14} color={Colors.themeRed} />
              </Text>
            </QvTouchableWithoutFeedback>
          )}
        </View>
      </View>
      {stamped && (
        <View pointerEvents="none" style={styles.stamp}>
          <Image source={picture('opportunity_expired')} style={styles.picture} />
        </View>
      )}
    </Frame>
  );
}

interface FrameProps extends Looks {
  /**
   * Without it the card is disabled.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * As content it ignores both `onPress` and `style`: the row around it takes the presses and has
 * its own look.
 */
const Frame = ({ asContent, onPress, style, children }: FrameProps) =>
  asContent ? (
    <View style={styles.content}>{children}</View>
  ) : (
    <QvTouchableOpacity disabled={!onPress} onPress={onPress} style={[sharedStyles.card, styles.content, style]}>
      {children}
    </QvTouchableOpacity>
  );

const styles = StyleSheet.create({
  bare: { paddingVertical: 0, paddingHorizontal: 0 },
  content: { flexDirection: 'row', gap: 12 },
  expired: { backgroundColor: '#f8f8f8' },
  icon: { width: 40, height: 40 },
  body: { flex: 1, gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1 },
  label: {
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 3,
    borderColor: Colors.tag,
    fontSize: 12,
    lineHeight: 17,
    color: Colors.tag,
  },
  count: { ...texts.text, color: Colors.text_lv3 },
  done: { color: '#7ed321' },
  details: { ...texts.text, color: Colors.themeRed },
  besideStamp: { marginRight: 88 },
  stamp: { position: 'absolute', right: 0, bottom: 0 },
  picture: { width: 100, height: 60 },
});
