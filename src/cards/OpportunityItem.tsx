/*
 * Draws an opportunity as one of three cards that share a single frame, `Card`. Each variant fills
 * the frame's slots: `above` and `below` the name, then the facts with their icons, then
 * `children` at the foot. `factsOf` prepares time and place, and a fact whose value is empty is
 * dropped when the card is drawn. A filled `end_time_img` marks an opportunity as over, which
 * turns its name paler in all three. Presses go out through `onPress`, for which `openOpportunity`
 * has a fitting signature.
 */
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Opportunity } from '#/data/content/opportunity/Opportunity';
import { I18n } from '#/i18n/I18n';
import { type IconPath, paths } from '#/images/paths';
import { type PictureName, picture } from '#/images/picture';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { SvgIcon } from '#/widgets/icons/SvgIcon';
import { imageSource } from '#/widgets/pictures/imageSource';
import { TextHighlight } from '#/widgets/texts/TextHighlight';

interface Props {
  data: Opportunity;
  /** Without it the card takes no presses. */
  onPress?: (data: Opportunity) => void;
  highlightWord?: string;
  style?: StyleProp<ViewStyle>;
}

/**
 * An empty `value` hides the fact. The path of the icon serves as the React key, so the facts of
 * one card need different icons.
 */
interface Fact {
  icon: IconPath;
  value: string;
}

/** Where most cards lead. */
export const openOpportunity = ({ basic }: Opportunity) =>
  NavigationService.navigate({ routeName: 'opportunity_detail', params: { opportunityId: basic.id } });

const icons = paths.opportunity_card;

/** When and where it is. A kind that has no word for one of them doesn't show it. */
const factsOf = (
  { time, apply_time_type, event, activity_site_type }: Opportunity,
  clock = { icon: icons.clock, value: time },
): Fact[] => [
  { ...clock, value: apply_time_type && clock.value },
  { icon: icons.location, value: activity_site_type && event.address },
];

/** What all three cards have in common. */
function Card({
  data,
  onPress,
  highlightWord,
  style,
  above,
  below,
  facts,
  factStyle,
  children,
}: Props & {
  above?: ReactNode;
  below?: ReactNode;
  /**
   * Drawn in this order, each on a line of its own. Callers can pass facts without a value, as
   * `Card` skips them.
   */
  facts: Fact[];
  factStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
}) {
  return (
    <QvTouchableHighlight
      disabled={!onPress}
      onPress={() => onPress?.(data)}
      underlayColor={Colors.tapEffectColor}
      style={[styles.card, style]}
    >
      <View style={styles.content}>
        {above}
        <TextHighlight highlightWord={highlightWord} numberOfLines={2} style={[styles.name, fading(data)]}>
          {data.basic.name}
        </TextHighlight>
        {below}
        {facts.map(
          ({ icon, value }) =>
            value !== '' && (
              <View key={icon.d} style={styles.row}>
                <SvgIcon icon={icon} />
                <TextHighlight highlightWord={highlightWord} numberOfLines={1} style={[styles.fact, factStyle]}>
                  {value}
                </TextHighlight>
              </View>
            ),
        )}
        {children}
      </View>
    </QvTouchableHighlight>
  );
}

/**
 * Gives `false` while the field is empty, and style arrays ignore that, so the usual colour stays.
 */
const fading = (data: Opportunity) => data.end_time_img !== '' && { color: Colors.text_lv3 };

const Label = ({ text, style }: { text: string; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.label, style]}>
    <Text numberOfLines={1} style={styles.labelText}>
      {text}
    </Text>
  </View>
);

const Organizer = ({ data }: { data: Opportunity }) => (
  <Text numberOfLines={1} style={styles.small}>
    {data.basic.opportunity_organizer}
  </Text>
);

/**
 * Renders nothing for an empty name. In both cards that use it, a growing spacer shares the row,
 * so the rest keeps its place without it.
 */
function Contact({ data }: { data: Opportunity }) {
  const { name } = data.registration.method_contact;
  return name === '' ? null : (
    <Text numberOfLines={1} style={[styles.small, styles.contact]}>
      {name}
    </Text>
  );
}

/** An opportunity in a list, with its labels and, once it is over, a stamp. */
export function OpportunityItem({
  showStatus = false,
  ...props
}: Props & {
  /** How far its review is. */
  showStatus?: boolean;
}) {
  const { data } = props;
  // The field does two jobs: being filled says that the opportunity is over, and its value names
  // the picture to stamp on the card.
  const { basic, end_time_img: stamp } = data;
  // The `Set` drops repeated labels, which matters because the label is also the React key: ["A",
  // "B", "A"] draws A and B. `besideStamp` goes only with a stamp and keeps the facts clear of it.
  // The organizer is added as a third fact here, while the other two cards put it above the name.
  return (
    <Card
      {...props}
      facts={[...factsOf(data), { icon: icons.building, value: basic.opportunity_organizer }]}
      factStyle={[fading(data), stamp !== '' && styles.besideStamp]}
      below={
        <View style={styles.row}>
          <View style={styles.labels}>
            {[...new Set(data.labels)].map(label => (
              <Label key={label} text={label} />
            ))}
          </View>
          {showStatus && <Text style={styles.status}>{basic.info_completeness}</Text>}
        </View>
      }
    >
      {stamp !== '' && <Image source={picture(stamp)} style={styles.stamp} />}
    </Card>
  );
}

/**
 * `satisfies` checks that each value is a known picture but keeps the exact keys, so `ranks[key]`
 * needs no check for undefined.
 */
const ranks = { qs: 'ic_qs', times: 'ic_times', usnews: 'ic_usnews' } satisfies Record<string, PictureName>;

/** A lecture or a research internship on the home tab. */
export function OpportunityItem_v2({ style, ...props }: Props) {
  const { data } = props;
  // A ranking is shown only when its number is above 0. With qs 12, times 0 and usnews 30, the row
  // has two badges, 12 and 30.
  const { foreignInstituteInfo } = data;
  // `style` was taken out of `props` so that it can follow `styles.rounded`: the rounded look
  // stays, and the caller can still override parts of it.
  return (
    <Card
      {...props}
      style={[styles.rounded, style]}
      above={<Organizer data={data} />}
      facts={factsOf(data)}
      factStyle={fading(data)}
    >
      <View style={styles.row}>
        {(['qs', 'times', 'usnews'] as const).map(
          key =>
            foreignInstituteInfo[key] > 0 && (
              <View key={key} style={styles.rank}>
                <Image source={picture(ranks[key])} style={styles.badge} />
                <Text style={styles.small}>{foreignInstituteInfo[key]}</Text>
              </View>
            ),
        )}
        <View style={styles.space} />
        <Contact data={data} />
      </View>
    </Card>
  );
}

/** "2026.05.01（截止）" reads "2026-05-01 截止". */
function plain(text: string) {
  // Keeps what comes before the first full-width bracket, or the whole text if there is none. The
  // default only satisfies the type checker, as `split` with a non-empty separator returns at
  // least one part.
  const [start = ''] = text.split('（');
  // The word after the date appears only for exactly that bracket. Any other bracket is dropped
  // with its content, and the result then ends in a space.
  return `${start.replaceAll('.', '-')} ${text.includes('（截止）') ? '截止' : ''}`;
}

/**
 * Compared with the labels as the data spells them, so it must not be translated. What the user
 * reads in its place is `I18n.t.full`.
 */
const ROLLING = '招满即止';

/** An open PhD position; the head of an opportunity's own page, too. */
export function OpportunityItemnew({ style, ...props }: Props) {
  const { data } = props;
  const { basic, labels } = data;
  // An empty `time` must not go through `plain`, which would turn it into a single space; that
  // isn't equal to '', so `Card` would draw the clock with nothing beside it. `data.time &&` keeps
  // it empty and the line is left out. The second label stands at the right of the head, and if
  // there are fewer than two labels, that text is empty. No `factStyle` is given, so only the name
  // fades once the opportunity is over.
  return (
    <Card
      {...props}
      style={[styles.rounded, style]}
      above={
        <View style={styles.row}>
          <Image source={imageSource(basic.related_institute.logoUrl)} style={styles.logo} />
          <Organizer data={data} />
          <View style={styles.space} />
          <Text style={[styles.small, { flexShrink: 0 }]}>{labels[1]}</Text>
        </View>
      }
      below={
        labels.includes(ROLLING) && (
          <View style={styles.row}>
            <SvgIcon icon={icons.clocknew} />
            <Text style={styles.fact}>{I18n.t.full}</Text>
          </View>
        )
      }
      facts={factsOf(data, { icon: icons.clocknew, value: data.time && plain(data.time) })}
    >
      <View style={styles.row}>
        <Contact data={data} />
        <View style={styles.space} />
        {basic.cooperate_status === 'cooperation' && <Image source={picture('collaboration')} />}
      </View>
    </Card>
  );
}

/**
 * The width of `stamp` and the margin of `besideStamp` belong together: both are 88, and changing
 * one alone lets facts run under the stamp or leaves a hole. `space` grows to push what follows it
 * to the right end of a row.
 */
const styles = StyleSheet.create({
  card: { paddingVertical: 12, paddingHorizontal: pageEdge, backgroundColor: '#fff' },
  rounded: { marginHorizontal: 12, borderRadius: 8 },
  content: { gap: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: texts.sectionTitle,
  fact: { ...texts.note, flexShrink: 1, color: Colors.text_lv2 },
  small: { ...texts.note, flexShrink: 1 },
  labels: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  label: { maxWidth: 200, paddingHorizontal: 5, borderRadius: 2, backgroundColor: Colors.ground },
  labelText: { fontSize: 12, lineHeight: 18, fontWeight: 'bold', color: '#606972' },
  status: { ...texts.note, alignSelf: 'flex-start', color: Colors.themeRed },
  besideStamp: { marginRight: 88 },
  stamp: { position: 'absolute', right: 0, bottom: 0, width: 88, height: 72 },
  space: { flexGrow: 1 },
  rank: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  badge: { width: 18, height: 18 },
  logo: { width: 20, height: 20, borderRadius: 10 },
  contact: { maxWidth: 200 },
});
