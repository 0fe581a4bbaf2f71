/*
 * Draws a programme, opportunity or position, either as a card in a list or as the head of its own
 * page. `ProgramItem` and `ProgramItemV2` are the same `Card` with different `Layout` objects,
 * which name the components for dates, badges and partner. `Card` handles the frame, the expired
 * stamp and presses, then passes the remaining props to `CardContent` or `HeadContent`, depending
 * on `isCard`. These place the layout's parts around what both versions share. Nothing here keeps
 * state; what is shown follows from the `Program` and the props.
 */
import type { ComponentType } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { timeAgo } from '#/core/times';
import type { Program } from '#/data/content/program/Program';
import { I18n } from '#/i18n/I18n';
import { paths } from '#/images/paths';
import { picture } from '#/images/picture';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight, QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon, type IconName } from '#/widgets/icons/Icon';
import { SvgIcon } from '#/widgets/icons/SvgIcon';
import { TextHighlight } from '#/widgets/texts/TextHighlight';

interface Props {
  program: Program;
  /** `false`: the head of the programme's own page. */
  isCard?: boolean;
  /**
   * On unless set to `false`, and used by the card only; the head shows no address.
   */
  withAddress?: boolean;
  /** Without it the card takes no presses. */
  whenTapped?: (docId: string, program: Program) => void;
  /**
   * Chooses between a touchable with a highlight and one without. It matters only for a card that
   * has `whenTapped`.
   */
  withTouchEffect?: boolean;
  hideUpdatedTime?: boolean;
  highlightWord?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * A part gets nothing but the programme, so one can be exchanged for another in a `Layout` without
 * touching the code that places it. It may render null when it has nothing to say.
 */
type Part = ComponentType<{ program: Program }>;

/** In what one card differs from the other. */
interface Layout {
  /**
   * Given to both the touchable and the content inside it, so that the highlight has the same
   * rounded corners as the card.
   */
  frame?: ViewStyle;
  fontSize: number;
  hasLogo?: true;
  Dates: Part;
  Badges?: Part;
  Partner?: Part;
}

/** Where most cards lead. */
export const openProgram = (programId: string) =>
  NavigationService.navigate({ routeName: 'program', params: { programId } });

/** Opportunities tell when they were last changed, programmes when they begin. */
function newsOf({ isOpportunity, isPosition, modified, year, termDisplay }: Program) {
  // An empty `modified` is returned as it is, without asking for its age.
  if (isOpportunity || isPosition) return modified && timeAgo(modified);
  // Year 0 counts as unknown and gives an empty text. Year 2026 with the term "Fall" gives "2026
  // Fall".
  return year ? `${year} ${termDisplay}` : '';
}

function Card({
  layout,
  program,
  isCard = true,
  whenTapped,
  withTouchEffect = true,
  style,
  ...rest
}: Props & { layout: Layout }) {
  const { isExpired, isProgram } = program;
  const Content = isCard ? CardContent : HeadContent;
  // The stamp comes before the content, so the words are painted over it. Anything expired gets
  // the stamp, but the grey ground is only for cards that aren't programmes: an expired programme
  // stays white, and so does the head of a page.
  const content = (
    <View style={[styles.card, isCard && [layout.frame, isExpired && !isProgram && styles.expired]]}>
      {isExpired && <Image source={picture('opportunity_expired')} style={styles.stamp} />}
      <Content layout={layout} program={program} {...rest} />
    </View>
  );
  const Touchable = withTouchEffect ? QvTouchableHighlight : QvTouchableWithoutFeedback;
  // The caller's `style` goes to the outer view, so margins work the same whether or not the card
  // can be pressed. The head is never pressable, even with `whenTapped`. The handler gets the id
  // first, which lets `openProgram` be passed as it is.
  return (
    <View style={style}>
      {isCard && whenTapped ? (
        <Touchable
          onPress={() => whenTapped(program.docId, program)}
          underlayColor={Colors.tapEffectColor}
          style={layout.frame}
        >
          {content}
        </Touchable>
      ) : (
        content
      )}
    </View>
  );
}

/**
 * The props that `Card` uses up itself are left out here; the others reach the content through
 * `rest`.
 */
type ContentProps = Omit<Props, 'isCard' | 'whenTapped' | 'withTouchEffect' | 'style'> & { layout: Layout };

function CardContent({ layout, program, withAddress = true, hideUpdatedTime, highlightWord }: ContentProps) {
  // The parts keep their capital letters because JSX takes a lower-case tag for a built-in
  // element, not for a variable.
  const { fontSize, hasLogo, Dates, Badges, Partner } = layout;
  const { instituteNameDisplay: institute, logoUrl, address, distance } = program;
  // Nearly every line has its own condition, so a sparse programme gives a short card. The line
  // with the calendar is for open PhD positions alone and needs both a year and a term. The
  // address may take as many lines as it needs, unlike the other texts with an icon.
  return (
    <>
      <View style={styles.header}>
        {hasLogo && institute !== '' && logoUrl !== '' && <Image source={{ uri: logoUrl }} style={styles.logo} />}
        <TextHighlight highlightWord={highlightWord} numberOfLines={1} style={styles.institute}>
          {institute}
        </TextHighlight>
        {!hideUpdatedTime && (
          <Text numberOfLines={1} style={styles.news}>
            {newsOf(program)}
          </Text>
        )}
      </View>
      <TextHighlight highlightWord={highlightWord} numberOfLines={2} style={[styles.name, { fontSize }]}>
        {program.name}
      </TextHighlight>
      {program.opportunityKind === 'open_phd_position' && program.year > 0 && program.termType !== '' && (
        <Line icon="calendar" isExpired={program.isExpired} text={program.year + I18n.t.year_str + program.termType} />
      )}
      <Dates program={program} />
      {withAddress && address !== '' && <Line icon="map-marker" lines={0} text={address.trim()} />}
      {distance !== '' && <Text style={styles.text}>{distance}</Text>}
      {program.isPosition && <PositionFacts program={program} />}
      {Badges && <Badges program={program} />}
      {Partner && <Partner program={program} />}
    </>
  );
}

function HeadContent({ layout: { Badges, Partner }, program, hideUpdatedTime }: ContentProps) {
  const { name, isProgram, department, school, modified_time } = program;
  // The head leaves out the dates, the address and the highlighting. The school is shown only
  // along with a department: "Physics" and "Science" give "Physics,  Science", and without a
  // school there is no comma. `newsOf` shares a row with the badges, so a layout without `Badges`
  // doesn't show it here. `hideUpdatedTime` affects that text, not the line with `modified_time`.
  return (
    <>
      {name !== '' && <Text style={[styles.name, { fontSize: 18 }]}>{name}</Text>}
      {isProgram && department !== '' && (
        <Text style={styles.text}>{[department, school].filter(Boolean).join(',  ')}</Text>
      )}
      <PositionFacts program={program} style={styles.spaced} />
      {Badges && (
        <View style={styles.header}>
          <Badges program={program} />
          {isProgram && !hideUpdatedTime && <Text style={styles.news}>{newsOf(program)}</Text>}
        </View>
      )}
      {modified_time !== '' && (
        <Text style={styles.text}>
          {I18n.t.program_update_time}：{modified_time}
        </Text>
      )}
      <View style={styles.separator} />
      {Partner && <Partner program={program} />}
    </>
  );
}

function Line({
  icon,
  isExpired = false,
  lines = 1,
  after,
  text,
}: {
  icon: IconName;
  isExpired?: boolean;
  /** 0: as many as it takes. */
  lines?: number;
  /**
   * Follows the text in the warning colour, whatever `isExpired` says. It doesn't shrink, so a
   * long text gives way to it.
   */
  after?: string;
  text: string;
}) {
  return (
    <View style={styles.line}>
      <Glyph name={icon} />
      <Text numberOfLines={lines} style={[styles.text, styles.flexible, isExpired && styles.warning]}>
        {text}
      </Text>
      {after && <Text style={[styles.text, styles.warning]}>{after}</Text>}
    </View>
  );
}

const Glyph = ({ name }: { name: IconName }) => (
  <Icon name={name} size={15} color={Colors.text_low} style={styles.glyph} />
);

function NextDeadline({ program: { dateDisplay, startTime, isExpired } }: { program: Program }) {
  // Without a date there is no line at all. Once expired, the whole line turns to the warning
  // colour and the word for it follows as `after`.
  return dateDisplay === '' ? null : (
    <Line
      icon="clock-o"
      isExpired={isExpired}
      text={`${I18n.t.program_deadlines} ${dateDisplay} ${startTime.trim()}`}
      after={isExpired ? I18n.t.expired : undefined}
    />
  );
}

function AllDeadlines({ program: { isProgram, deadlines } }: { program: Program }) {
  // Only programmes list their deadlines. Dates A and B read "A / B", followed by the label, with
  // a space before it except in Chinese.
  return isProgram ? (
    <View style={styles.line}>
      <SvgIcon icon={paths.opportunity_card.clocknew} />
      <Text numberOfLines={1} style={[styles.text, styles.flexible, { fontSize: 12 }]}>
        {deadlines.map(({ date }) => date).join(' / ') + (I18n.isChinese ? '' : ' ') + I18n.t.program_deadlines_}
      </Text>
    </View>
  ) : null;
}

function PositionFacts({ program, style }: { program: Program; style?: ViewStyle }) {
  const { positionNumberOfOpenings: openings, positionWorkingDay: days, positionDuration: months } = program;
  // A number of 0 means that the fact is unknown. `openings && ...` then passes the 0 on, hence
  // the type `string | 0`: 3 becomes "3人", and 0 stays 0 for the filter below. Each icon occurs
  // once, so it can serve as the key.
  const facts: [IconName, string | 0][] = [
    ['map-marker', program.positionCity],
    ['money', program.positionSalary],
    ['users', openings && `${openings}人`],
    ['suitcase', days && `${days}天/周`],
    ['calendar', months && `${months}个月`],
  ];
  // Drops both empty strings and zeros. If nothing is left, the component gives null, so that no
  // empty box adds its gap and padding to the card.
  const known = facts.filter(([, text]) => text);
  return known.length ? (
    <View style={[styles.facts, style]}>
      {known.map(([icon, text]) => (
        <View key={icon} style={styles.line}>
          <Glyph name={icon} />
          <Text style={styles.text}>{text}</Text>
        </View>
      ))}
    </View>
  ) : null;
}

/**
 * Shown as an amber badge by `Badges` and as a picture by `Partner`. Each layout has just one of
 * the two, so a card doesn't say it twice.
 */
const isCooperation = ({ basic }: Program) => basic.cooperate_status === 'cooperation';

function Badges({ program }: { program: Program }) {
  const { program_hot, program_reservation, program_bigger } = I18n.t;
  // The keys are the translated words, so a label gets its colour only if it is spelled exactly as
  // `I18n.t` spells it. The table is built on each render and so goes with the language in use at
  // that time.
  const colors = { [program_hot]: Colors.themeRed, [program_reservation]: '#7ed321', [program_bigger]: '#666' };
  return (
    <View style={styles.badges}>
      <Text style={[styles.badge, { color: Colors.tag, borderColor: Colors.tag }]}>
        {program.opportunityKindDisplay}
      </Text>
      {isCooperation(program) && <Text style={[styles.badge, { color: amber, borderColor: amber }]}>合作招生</Text>}
      {program.labels.filter(Boolean).map(label => (
        <Text key={label} style={[styles.label, { backgroundColor: colors[label] }]}>
          {label}
        </Text>
      ))}
    </View>
  );
}

function Partner({ program }: { program: Program }) {
  const { contactName } = program;
  // The name's text stays even when it is empty: with `space-between`, a picture left alone in the
  // row would move to the left edge.
  return contactName || isCooperation(program) ? (
    <View style={styles.partner}>
      <Text numberOfLines={1} style={styles.contact}>
        {contactName}
      </Text>
      {isCooperation(program) && <Image source={picture('collaboration')} />}
    </View>
  ) : null;
}

/**
 * The look of `ProgramItem`: square corners, no logo, one deadline, and badges but no partner.
 */
const standard: Layout = { fontSize: 16, Dates: NextDeadline, Badges };
/**
 * The look of `ProgramItemV2`: rounded, with a logo and a line of deadlines for programmes. Having
 * no `Badges`, it shows neither the kind nor the labels.
 */
const newer: Layout = { frame: { borderRadius: 8 }, fontSize: 15, hasLogo: true, Dates: AllDeadlines, Partner };

/** A degree programme, an opportunity or a position in a list. */
export const ProgramItem = (props: Props) => <Card layout={standard} {...props} />;

/** The newer card, with all deadlines and the institute's logo. */
export const ProgramItemV2 = (props: Props) => <Card layout={newer} {...props} />;

/**
 * Declared after `Badges`, which is fine because `Badges` reads it only when it renders, after the
 * module has been evaluated.
 */
const amber = '#F5A623';

/**
 * `overflow: 'hidden'` in `card` cuts the stamp off at the rounded corners that a layout's frame
 * may add. `flexGrow` and right alignment in `news` hold that text at the right edge, however
 * short the institute's name is.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 12, paddingHorizontal: pageEdge, gap: 6, backgroundColor: '#fff', overflow: 'hidden' },
  expired: { backgroundColor: '#f8f8f8' },
  stamp: { position: 'absolute', right: 0, bottom: 0, width: 100, height: 60 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  logo: { width: 20, height: 20, borderRadius: 10 },
  institute: { ...texts.note, flexShrink: 1 },
  news: { ...texts.note, flexGrow: 1, textAlign: 'right' },
  name: { lineHeight: 22, fontWeight: 'bold', color: Colors.text_lv1 },
  line: { flexDirection: 'row', gap: 6 },
  glyph: { minWidth: 16, textAlign: 'center' },
  text: { ...texts.note, color: Colors.text_lv2 },
  flexible: { flexShrink: 1 },
  warning: { color: Colors.themeRed },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 14, rowGap: 4 },
  spaced: { paddingVertical: 12 },
  badges: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    flexWrap: 'wrap',
    gap: 10,
    minHeight: 20,
  },
  badge: { paddingHorizontal: 5, borderWidth: 1, borderRadius: 3, fontSize: 12, lineHeight: 17 },
  label: { ...texts.note, paddingHorizontal: 8, borderRadius: 9, overflow: 'hidden', color: '#fff' },
  separator: { height: 1, marginHorizontal: 3, backgroundColor: Colors.separatorGray },
  partner: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 20 },
  contact: { ...texts.note, flexShrink: 1, maxWidth: 200, color: 'rgba(0, 0, 0, 0.65)' },
});
