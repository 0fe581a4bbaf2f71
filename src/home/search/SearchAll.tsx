/*
 * The search tab that gathers a few matches of every kind on one page. SearchAll runs the search
 * and deals with an empty query, waiting and nothing found; Results turns the answer into cards.
 * Fields of study come first, then tools, then a card for each kind with rows, in the order of the
 * cards table. Presses on content go through open, which records them before navigating, while the
 * buttons for more just tell the parent which tab to show.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { getToolboxAction, getToolboxKeys } from '#/data/configuration/tools';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { ToolCard } from '#/widgets/buttons/ToolCard';
import { Loaded } from '#/widgets/frame/Loaded';
import { Spinner } from '#/widgets/frame/Spinner';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import type { SearchTab } from '#/widgets/search/SearchTab';
import { matches, type Open } from './matches';
import { overallSearch, type Preview } from './queries';
import type { TabKey } from './tabs';

/**
 * kind picks both the function that builds the rows and the number in the title, so it must be a
 * key of matches.
 */
interface Card {
  kind: keyof typeof matches;
  title: MessageKey;
  /** The button that leads to the tab with all of them. */
  more?: { tab: TabKey; text: MessageKey };
}

/**
 * The order here is the order on the page. News has no tab to lead to, so its card ends without a
 * button.
 */
const cards: Card[] = [
  { kind: 'institutes', title: 'search_institute', more: { tab: 'institute', text: 'search_more_institutes' } },
  { kind: 'threads', title: 'search_qa', more: { tab: 'qa', text: 'search_more_qas' } },
  {
    kind: 'opportunities',
    title: 'search_opportunity',
    more: { tab: 'opportunity', text: 'search_more_opportunities' },
  },
  { kind: 'kase', title: 'search_case', more: { tab: 'case', text: 'search_more_cases' } },
  { kind: 'programs', title: 'search_program', more: { tab: 'program', text: 'search_more_programs' } },
  { kind: 'offer', title: 'search_offer', more: { tab: 'offer', text: 'search_more_offers' } },
  { kind: 'news', title: 'search_news' },
];

/**
 * Given to the row builders too, so that presses on rows, fields of study and tools all send the
 * same event, told apart by what.
 */
const open: Open = (what, destination) => {
  Analytics.sendGAIEvent('operation', 'search_redirect', what);
  NavigationService.navigate(destination);
};

/**
 * The parent owns the choice of tab, so a press on a button for more is passed up and not
 * navigated.
 */
interface Props extends SearchTab {
  onPressMore: (tab: TabKey) => void;
}

/** The first matches of every kind. */
export const SearchAll = observer((props: Props) => {
  const { q, emptyQueryComponent, emptyResultComponent } = props;
  const { scene } = useAppState().userState;
  // The hook has to run on every draw, so it stands above the early return and gets null in place
  // of variables when there is no query.
  const preview = useLoad(overallSearch, q ? { q, scenario: scene, offset: 0, size: 3 } : null);
  // An empty query shows the parent's own component, not the one for nothing found.
  if (!q) return emptyQueryComponent;
  return (
    <Loaded from={preview} waiting={<Spinner style={{ flexGrow: 0 }} />} missing={emptyResultComponent}>
      {found => <Results {...props} found={found} />}
    </Loaded>
  );
});

/**
 * A component of its own because it calls a hook, which the render function inside Loaded should
 * not do.
 */
const Results = observer(({ found, q, listStyle, emptyResultComponent, onPressMore }: Props & { found: Preview }) => {
  // Works out the tools to show from those found and the user's scene; the check for an empty page
  // uses this list and not the raw one.
  const tools = getToolboxKeys(found.tools, useAppState().userState.scene);
  const { fieldsOfStudy } = found;
  // Each card is copied with its rows added, which leaves the shared table unchanged; cards
  // without rows are dropped.
  const shown = cards
    .map(card => ({ ...card, rows: matches[card.kind](found, q, open) }))
    .filter(({ rows }) => rows.length);
  // Nothing found means that cards, fields of study and tools are all empty. A single tool is
  // enough to keep the page.
  if (!shown.length && !fieldsOfStudy.length && !tools.length) return emptyResultComponent;

  // Card titles use the count from the answer, not the number of rows, because the search asks for
  // just three of a kind. Twenty matches would read 20 above the few rows drawn.
  return (
    <ScrollView
      style={listStyle}
      contentContainerStyle={styles.cards}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
    >
      {fieldsOfStudy.map(({ fosKey, localizedName, cnName, iconUrl }) => (
        <ToolCard
          key={fosKey}
          noBorderShadow
          title={localizedName}
          desc={`查看${cnName}专业介绍`}
          imageUrl={iconUrl}
          highlightWord={q}
          onPress={() => open(`fos_${fosKey}`, { routeName: 'field_of_study', params: { fosKey } })}
        />
      ))}
      {tools.map(({ key, name, cnName, icon }) => (
        <ToolCard
          key={key}
          noBorderShadow
          title={name}
          imageUrl={icon}
          highlightWord={q}
          onPress={() => {
            // Looked up on the press. A tool without a destination does nothing, and no event is
            // sent for it.
            const destination = getToolboxAction(key);
            if (destination) open(`toolbox_${cnName}`, destination);
          }}
        />
      ))}
      {shown.map(({ kind, title, more, rows }) => (
        <View key={kind} style={styles.card}>
          <Text style={styles.title}>{`${I18n.t[title]}（${found.count(kind)}）`}</Text>
          {rows}
          {more && (
            <QvTouchableOpacity accessibilityRole="link" style={styles.more} onPress={() => onPressMore(more.tab)}>
              <Text style={styles.moreText}>{I18n.t[more.text]}</Text>
            </QvTouchableOpacity>
          )}
        </View>
      ))}
    </ScrollView>
  );
});

/**
 * The gap parts the cards, so they need no margins of their own.
 */
const styles = StyleSheet.create({
  cards: { gap: 6, paddingBottom: 20 },
  card: { backgroundColor: '#fff' },
  title: {
    ...texts.note,
    paddingVertical: 8,
    paddingHorizontal: pageEdge,
    borderBottomWidth: 1,
    borderColor: Colors.ground,
  },
  more: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 170,
    height: 32,
    marginVertical: 12,
    paddingHorizontal: pageEdge,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: Colors.separatorGray,
  },
  moreText: { ...texts.text, color: Colors.text_lv2 },
});
