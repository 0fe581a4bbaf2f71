/*
 * Turns the rows of a stream into cards. A row is either a content item, drawn through the table
 * of cards that the stream's setting names, or a configured slot such as a banner or a
 * recommendation. Presses on items run through one handler that tells analytics, reports the
 * behaviour if the setting asks for it and then opens the target. Slots handle their own presses,
 * with the slot's position in what they report.
 */
import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { NewsItemWithThumbnails } from '#/cards/NewsItem';
import { OpportunityItem, OpportunityItemnew, openOpportunity } from '#/cards/OpportunityItem';
import { openProgram, ProgramItem, ProgramItemV2 } from '#/cards/ProgramItem';
import { ThreadItem } from '#/cards/ThreadItem';
import { SmqItem, TopicItem } from '#/cards/TopicItem';
import { Analytics } from '#/core/Analytics';
import { NavigationService } from '#/core/navigation';
import { screen } from '#/core/screen';
import { useAppState } from '#/core/useAppState';
import { StreamContent } from '#/data/community/StreamContent';
import type { DynamicConfigCardsSlide, SlotItem } from '#/data/configuration/HomeConfigs';
import { onPressSlide } from '#/data/configuration/onPressSlide';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { HomeHotSpot } from './HomeHotSpot';
import { HomeRecommendedFieldOfStudy } from './HomeRecommendedFieldOfStudy';
import { HomeRecommendedInstitute } from './HomeRecommendedInstitute';
import { QARecommendedAnswers } from './QARecommendedAnswers';
import { reportUserBehavior } from './queries';
import type { StreamRow } from './rows';
import type { StreamSetting } from './streams';

/**
 * The draw function must hand press on to the card it returns; otherwise the card is neither
 * counted nor, where open is given, opened.
 */
interface Card {
  draw: (item: StreamContent, press: () => void) => ReactNode;
  /** What a press opens; other cards know it themselves. */
  open?: (item: StreamContent) => void;
}

/** A card for each kind of items; of other kinds nothing shows. */
export type Cards = Record<string, Card | undefined>;

const opensProgram = ({ program }: StreamContent) => openProgram(program.docId);
const opensOpportunity = ({ opportunity }: StreamContent) => openOpportunity(opportunity);

export const allCards: Cards = {
  feed: { draw: ({ feed }, press) => <ThreadItem thread={feed} onPress={press} /> },
  program: {
    draw: ({ program }, press) => (
      <ProgramItem program={program} hideUpdatedTime withTouchEffect={false} whenTapped={press} />
    ),
    open: opensProgram,
  },
  opportunity: {
    draw: ({ opportunity }, press) => <OpportunityItem data={opportunity} onPress={press} />,
    open: opensOpportunity,
  },
  institute: {
    draw: ({ institute, num_programs, num_cases }, press) => (
      <HomeRecommendedInstitute data={institute} num_programs={num_programs} num_cases={num_cases} onPress={press} />
    ),
  },
  field_of_study: {
    draw: ({ field_of_study, section_key }, press) => (
      <HomeRecommendedFieldOfStudy data={field_of_study} sectionKey={section_key} onPress={press} />
    ),
  },
  smq: {
    draw: ({ smq }, press) => <SmqItem tag={smq} onPress={press} />,
    open: ({ smq: { key: tagKey } }) =>
      NavigationService.navigate({ routeName: 'tag', params: { tagKey, completeIntro: true } }),
  },
  topic: {
    draw: ({ topic }, press) => <TopicItem thread={topic} onPress={press} />,
    open: ({ topic }) => NavigationService.navigate({ routeName: 'question', params: { threadID: topic.id } }),
  },
  news: {
    draw: ({ news }, press) => <NewsItemWithThumbnails data={news} onPress={press} hideDate hideDesc />,
    open: ({ news: { id } }) => NavigationService.navigate({ routeName: 'news_details', params: { id } }),
  },
};

/**
 * Covers two kinds only. Items of other kinds find no entry here and leave no row, not even its
 * margin.
 */
export const programCards: Cards = {
  program: {
    draw: ({ program }, press) => <ProgramItemV2 program={program} whenTapped={press} style={styles.inset} />,
    open: opensProgram,
  },
  opportunity: {
    draw: ({ opportunity }, press) => <OpportunityItemnew data={opportunity} onPress={press} />,
    open: opensOpportunity,
  },
};

const send = (action: string, label: string) => Analytics.sendGAIEvent('operation', action, label);

/** What the boards tell of presses, beside what all streams do. */
const boards = {
  default: undefined,
  kanban: {
    item: 'home_school_board_',
    kinds: ['feed', 'opportunity', 'news'],
    hot_spot: 'click_hotbanner_',
    ad: 'click_banner_',
  },
  tongcheng: {
    item: 'home_city_board_',
    kinds: ['feed', 'opportunity', 'institute', 'field_of_study', 'news'],
    hot_spot: 'hotbanner_',
    ad: 'adbanner_',
  },
};

/** One row of a stream. */
export const StreamCard = memo(
  ({ row, setting, isFirst }: { row: StreamRow; setting: StreamSetting; isFirst: boolean }) => {
    // Items are told from slots by their class. A slot needs a component of its own because it
    // uses a hook, whereas an item is drawn by a plain function whose empty result can be seen at
    // once.
    const card = row instanceof StreamContent ? drawItem(row, setting) : <SlotCard slot={row} setting={setting} />;
    // The hidden hot spot has to be caught here: a slot's element is truthy whatever it renders,
    // and its wrapper would still take up the margin.
    const isShown = card && !(row.kind === 'hot_spot' && setting.hidesHotSpot);
    // The gap belongs to the lower row, so the first one has none above it.
    return isShown ? <View style={!isFirst && styles.row}>{card}</View> : null;
  },
);

function drawItem(item: StreamContent, { cards, list, isReported }: StreamSetting) {
  const { id, kind, institute } = item;
  const card = cards[kind];
  const board = boards[list];
  // For a kind without a card the result is undefined, which the caller takes as nothing to show.
  return card?.draw(item, () => {
    // On the kanban list, a feed item with id 7 sends home_school_board_7. Institutes are named by
    // their slug instead, and kinds that the board doesn't list send nothing here.
    if (board?.kinds.includes(kind)) send('redirect', board.item + (kind === 'institute' ? institute.slug : id));
    // Feed items are reported under the kind reply; the other kinds keep their names.
    if (isReported) reportUserBehavior(id, kind === 'feed' ? 'reply' : kind);
    // Feed, institute and field_of_study have no open function in the table, so nothing more
    // happens here for them.
    card.open?.(item);
  });
}

function SlotCard({ slot, setting }: { slot: SlotItem; setting: StreamSetting }) {
  const appState = useAppState();
  const { position } = slot;
  const openBanner = (slide: DynamicConfigCardsSlide, kind: 'hot_spot' | 'ad') => {
    const board = boards[setting.list];
    // A stream without a board sends only the general event below. On kanban, a hot spot at
    // position 3 sends click_hotbanner_3 first and then hotbanner_3.
    if (board) send('banner', board[kind] + position);
    send('banner', (kind === 'ad' ? 'adbanner_' : 'hotbanner_') + position);
    onPressSlide(slide, appState);
  };
  switch (slot.kind) {
    case 'hot_spot':
      return <HomeHotSpot slides={slot.data} onPress={slide => openBanner(slide, slot.kind)} />;
    case 'ad':
      return (
        <QvTouchableWithoutFeedback
          accessibilityRole="imagebutton"
          accessibilityLabel={slot.data.title}
          onPress={() => openBanner(slot.data, slot.kind)}
        >
          <Image source={{ uri: slot.data.image_url }} style={styles.ad} />
        </QvTouchableWithoutFeedback>
      );
    // The inset style applies only when the setting holds the very programCards object; the
    // comparison is by identity, so a copy of the table would not get it.
    case 'recommended_opportunity':
      return (
        <ProgramItem
          program={slot.data}
          hideUpdatedTime
          withTouchEffect={false}
          style={setting.cards === programCards && styles.card}
          whenTapped={docId => {
            // For position 2 and document 55, the action is opportunity_2 and the label
            // opportunity_55.
            send(`opportunity_${position}`, `opportunity_${docId}`);
            openProgram(docId);
          }}
        />
      );
    case 'recommended_thread': {
      const { id, replies } = slot.data;
      // The label needs a reply's id, so a thread without replies reports nothing. Thread 9 with
      // first reply 5 at position 4 sends recommend_4 with answer_t-9-r-5.
      const tell = () => replies[0] && send(`recommend_${position}`, `answer_t-${id}-r-${replies[0].id}`);
      return <ThreadItem thread={slot.data} onPress={tell} />;
    }
    // This slot carries a whole list of threads, and the strip itself leaves out those without
    // replies.
    case 'recommended_answer':
      return <QARecommendedAnswers threads={slot.data} />;
  }
}

/**
 * Takes off the banner's margins of 12 on either side. It is worked out once, when the module
 * loads, and the height follows from it: a screen 375 wide gives a banner of 351 by 112.
 */
const width = screen.width - 24;

const styles = StyleSheet.create({
  row: { marginTop: 8 },
  inset: { marginHorizontal: 12 },
  card: { marginHorizontal: 12, borderRadius: 8, overflow: 'hidden' },
  ad: { width, height: 0.3190883190883191 * width, marginHorizontal: 12, borderRadius: 4 },
});
