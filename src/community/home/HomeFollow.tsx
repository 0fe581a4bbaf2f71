/*
 * Draws the feed of followed tags as one list that mixes threads with marker strings, each marker
 * standing for a block such as the topics, the square bar or the closing line. The feed request
 * decides the rows; reading its first page settles whether there are threads, which in turn
 * governs the page view that is reported and the later checks for newly followed tags. The
 * recommended topics load separately, once their marker turns up, so their block can fill in after
 * the threads are already readable.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useContext, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ThreadItem } from '#/cards/ThreadItem';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { IsTabShown } from '#/core/IsTabShown';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { getFollowedTagCount } from '#/data/community/follows';
import { Thread } from '#/data/community/Thread';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { BaseFlatList, type BaseFlatListRef } from '#/widgets/lists/BaseFlatList';
import { QARecommendedTopic } from './QARecommendedTopic';
import { type Feed, type FeedRow, getFeed, getTopicCount, getTopics } from './queries';
import { RecommendedFollowTags } from './RecommendedFollowTags';

/** The topics may not have come; they bring their own gap. */
const Gap = ({ leadingItem }: { leadingItem: FeedRow }) => leadingItem !== 'topics' && <View style={styles.gap} />;

/** The threads under the tags that the user follows. */
export const HomeFollow = observer(({ isShown }: { isShown: boolean }) => {
  const { userState, isTrial } = useAppState();
  const { scene } = userState;
  const topicCount = useLoad(getTopicCount, { scenario: scene });
  // Asked for once there is room for them.
  const topics = useLoad(getTopics, null);
  const list = useRef<BaseFlatListRef<FeedRow>>(null);
  // Undefined until a first page has come, which is different from false, where the page came
  // without threads.
  const [hasThreads, setHasThreads] = useState<boolean>();

  // An effect event sees the latest `hasThreads` without being a dependency. If the list later
  // goes from no threads to some while shown, no second view is sent for it.
  const tellView = useEffectEvent(() =>
    Analytics.sendGAIView(hasThreads ? 'home_follow_list' : 'home_follow_no_recommend'),
  );
  const isKnown = hasThreads !== undefined;
  // Both conditions are needed: the tab may be opened before its first page is there, or the page
  // may come while another tab is open. Each new showing of the tab reports again.
  useEffect(() => {
    if (isShown && isKnown) tellView();
  }, [isShown, isKnown]);

  // Only offset 0 may decide about threads, since a later page speaks just for the end of the
  // list. The topics are asked for when a page holds their marker, and the rows go on unchanged.
  function read({ rows }: Feed, offset: number) {
    if (offset === 0) setHasThreads(rows.some(row => row instanceof Thread));
    if (rows.includes('topics')) topics.reload({ scenario: scene });
    return rows;
  }
  // Renewing leaves the scrolling alone, which suits a return from the square. Restarting goes to
  // the top first, for the refresh link that stands at the very end.
  const renew = () => list.current?.renew();
  const restart = () => {
    list.current?.scrollToTop();
    renew();
  };

  // Who had nothing to read may have followed a tag since, here or on another screen.
  const lookAgain = useEffectEvent(async () => {
    // The comparison with false skips the check while the first page is pending or has failed. If
    // counting the tags fails, it is taken as 0, and the list stays as it is.
    if (hasThreads === false && (await getFollowedTagCount().catch(() => 0))) restart();
  });
  // The context covers the tab around this page, the prop this tab within it. `useContext` stands
  // first so that the hook runs on every render; after the `&&` it could be skipped.
  const isInView = useContext(IsTabShown) && isShown;
  // This runs on focus and also when `isInView` changes while the screen has focus, so switching
  // tabs triggers the check as well as coming back from another screen.
  useFocusEffect(
    useCallback(() => {
      if (isInView) lookAgain();
    }, [isInView]),
  );

  // The place tells the two entrances apart in the analytics: 1 is the bar, 2 the block of topics.
  const openSquare = (place: number) => {
    Analytics.sendGAIEvent('operation', 'redirect', `qa_tag_all_from_home_follow_list${place}`);
    NavigationService.navigate({ routeName: 'all_tags_with_navbar', params: { hideHeader: true, onClose: renew } });
  };

  // Threads are handled first, which leaves only the marker strings for the switch.
  function draw(row: FeedRow) {
    if (row instanceof Thread) return <ThreadItem thread={row} />;
    switch (row) {
      case 'topics':
        // Draws nothing while the topics are loading, after a failure without a value, or when
        // there are none.
        return topics.value?.length ? (
          <QARecommendedTopic tags={topics.value} openSquare={() => openSquare(2)} />
        ) : null;
      case 'square':
        return <TopicSquareBar count={topicCount.value} onPress={() => openSquare(1)} />;
      case 'first tags':
      case 'more tags':
        return <RecommendedFollowTags followsNothing={row === 'first tags'} />;
      case 'end':
        return <End refresh={restart} />;
    }
  }

  // A marker string serves as its own key, so each may occur once in the list. A thread's key
  // includes its first reply, as in `t1 r`, which keeps apart rows of one thread with different
  // answers.
  return (
    <BaseFlatList
      ref={list}
      request={getFeed}
      variables={{ scene, isTrial }}
      size={15}
      rows={read}
      more={feed => feed.hasMore}
      renderItem={({ item }) => draw(item)}
      keyExtractor={row => (row instanceof Thread ? `${row.id} ${row.replies[0]?.id}` : row)}
      ItemSeparatorComponent={Gap}
      pullToRefresh
      style={styles.list}
    />
  );
});

/**
 * The count is undefined until it has loaded; React then renders an empty text and the bar is
 * usable already.
 */
const TopicSquareBar = ({ count, onPress }: { count: number | undefined; onPress: () => void }) => (
  <QvTouchableWithoutFeedback accessibilityRole="link" onPress={onPress}>
    <View style={styles.square}>
      <Image source={picture('follow_header_bg')} resizeMode="stretch" style={styles.background} />
      <Text style={styles.squareText} numberOfLines={1}>
        {I18n.t.view_More_Topics}
      </Text>
      <Text style={styles.count}>{count}</Text>
      <Icon name="angle-right" size={24} color={Colors.text_lv3} />
    </View>
  </QvTouchableWithoutFeedback>
);

/**
 * The link is a text nested in the sentence, so it wraps with the words around it. The Chinese
 * sentence continues after the link, while the English one ends there.
 */
const End = ({ refresh }: { refresh: () => void }) => (
  <Text style={styles.end}>
    {I18n.isChinese ? '已经到底啦  去' : "There's nothing new, please "}
    <Text style={styles.refresh} onPress={refresh}>
      {I18n.t.refresh}
    </Text>
    {I18n.isChinese && '看看吧'}
  </Text>
);

const styles = StyleSheet.create({
  list: { backgroundColor: Colors.ground },
  gap: { height: 8 },
  square: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 48,
    marginTop: 8,
    marginHorizontal: '2.5%',
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: '#fff',
    boxShadow: '0 1px 4px rgba(188, 188, 188, 0.37)',
    overflow: 'hidden',
  },
  background: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
  squareText: { ...texts.rowTitle, flex: 1 },
  count: { ...texts.text, color: Colors.text_lv2 },
  end: { ...texts.text, paddingTop: 4, paddingBottom: 60, textAlign: 'center', color: Colors.text_lv2 },
  refresh: { fontWeight: 'bold', color: Colors.themeRed },
});
