/*
 * Lists the pages a user has visited, grouped under the day of the visit, each row leading back to
 * its page. The loaded visits pass through byDay, which turns them into sections for the list.
 * Each row then looks up a function by the visit's type, and that function turns the raw data into
 * a card of texts and a destination. A new type of visit therefore needs an entry in that map and
 * no change to the row.
 */
import { SectionList, StyleSheet, Text, View } from 'react-native';
import type { Destination } from '#/app/routes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { getBrowsingHistory, HistoryType, type Visit, type Visited } from '#/data/community/browsingHistory';
import { I18n } from '#/i18n/I18n';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { TagLabel } from '#/widgets/texts/TagLabel';

/**
 * The common shape for the different types of visit, so that one row can draw them. Texts that are
 * absent or empty take no space.
 */
interface Card {
  above?: string;
  title?: string;
  /**
   * How many lines the title may fill before it is cut; one if left out.
   */
  lines?: number;
  below?: string;
  tag?: string;
  to: Destination;
}

/**
 * Opportunities and programs look the same and differ only in the destination, which the caller
 * passes in.
 */
const ofProgram = ({ sponsor, title, kind }: Visited, to: Destination): Card => ({
  above: sponsor,
  title,
  lines: 2,
  tag: kind,
  to,
});

/** What a visited page was about, and the way back to it. */
const cards = new Map<Visit['type'], (data: Visited) => Card>([
  [
    HistoryType.FieldOfStudy,
    ({ key, cnName, enName }) => ({
      title: cnName,
      below: enName,
      to: { routeName: 'field_of_study', params: { fosKey: key, fosName: cnName } },
    }),
  ],
  [
    HistoryType.Institute,
    ({ key, name, state }) => ({
      title: name,
      below: state,
      to: { routeName: 'institute', params: { slug: key } },
    }),
  ],
  [
    HistoryType.Opportunity,
    data => ofProgram(data, { routeName: 'opportunity_detail', params: { opportunityId: data.key } }),
  ],
  [HistoryType.Program, data => ofProgram(data, { routeName: 'program', params: { programId: data.key } })],
  [
    HistoryType.CaseStudy,
    ({ key, major, programKind, year }) => ({
      above: major,
      title: [programKind, year].filter(Boolean).join(' '),
      tag: I18n.t.profile_histories_case,
      to: { routeName: 'case_study', params: { caseId: key } },
    }),
  ],
  [
    HistoryType.QA,
    ({ key, title }) => ({
      title,
      lines: 2,
      tag: I18n.t.profile_histories_community,
      to: { routeName: 'question', params: { threadID: key } },
    }),
  ],
]);

function VisitRow({ visit: { type, data } }: { visit: Visit }) {
  // Built on each draw, so labels taken from I18n.t follow the language of that moment. A type
  // without an entry in the map gives undefined, and its row stays empty instead of failing.
  const card = cards.get(type)?.(data);
  if (!card) return null;
  const { above, title, lines = 1, below, tag, to } = card;
  // The ternaries matter: with && an empty string would land directly in the View, and React
  // Native wants text inside Text. A case study with neither kind nor year has such a title, since
  // the filtered array is empty and joins to ''. With only the year 2024 the title is '2024',
  // without a leading space.
  return (
    <QvTouchableHighlight underlayColor={Colors.tapEffectColor} onPress={() => NavigationService.navigate(to)}>
      <View style={styles.row}>
        <View style={styles.words}>
          {above ? (
            <Text numberOfLines={1} style={styles.above}>
              {above}
            </Text>
          ) : null}
          {title ? (
            <Text numberOfLines={lines} style={texts.sectionTitle}>
              {title}
            </Text>
          ) : null}
          {below ? (
            <Text numberOfLines={1} style={texts.note}>
              {below}
            </Text>
          ) : null}
          {tag ? <TagLabel text={tag} style={styles.tag} /> : null}
        </View>
        <Icon name="angle-right" size={20} color={Colors.text_low} />
      </View>
    </QvTouchableHighlight>
  );
}

/** Several days, the newest first, each with its visits. */
function byDay(visits: Visit[]) {
  const days = new Map<string, Visit[]>();
  // The day's array is replaced by a copy with the visit at its end, so visits of one day keep the
  // order they came in.
  for (const visit of visits) days.set(visit.date, [...(days.get(visit.date) ?? []), visit]);
  // With b before a the sort runs downward: within one month, a day ending in -10 comes before one
  // ending in -08. Dates are compared as text, which matches the order of time only if they are
  // written year first and with fixed widths.
  return [...days].sort(([a], [b]) => b.localeCompare(a)).map(([title, data]) => ({ title, data }));
}

const Separator = () => <View style={[sharedStyles.separator, { height: StyleSheet.hairlineWidth }]} />;

/** What the user has looked at in the last month, by day. */
export function MyHistories() {
  // Row keys below join type and key, because pages of two types may have the same key. Without
  // visits byDay gives no sections, and the list draws its empty view.
  const history = useLoad(getBrowsingHistory);
  usePageView('my_recent');
  return (
    <NavigationView title={I18n.t.profile_histories}>
      <Loaded from={history}>
        {visits => (
          <SectionList
            sections={byDay(visits)}
            keyExtractor={({ type, data }) => `${type} ${data.key}`}
            renderSectionHeader={({ section }) => <Text style={styles.day}>{section.title}</Text>}
            renderItem={({ item }) => <VisitRow visit={item} />}
            ItemSeparatorComponent={Separator}
            ListEmptyComponent={<EmptyContentView text={I18n.t.currently_no_browsing_history_was_recorded_here} />}
            contentContainerStyle={styles.list}
          />
        )}
      </Loaded>
    </NavigationView>
  );
}

/**
 * flexGrow lets short content fill the screen, so the empty view has the whole height to itself.
 * The day headings need a ground of their own, as on iOS they stick to the top by default while
 * rows pass beneath.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 1 },
  day: {
    ...texts.figure,
    paddingHorizontal: pageEdge,
    paddingTop: 16,
    paddingBottom: 4,
    color: Colors.text_lv3,
    backgroundColor: '#fff',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: pageEdge,
    backgroundColor: '#fff',
  },
  words: { flex: 1, gap: 4 },
  above: { ...texts.text, color: Colors.text_lv2 },
  tag: { alignSelf: 'flex-start', minWidth: 68 },
});
