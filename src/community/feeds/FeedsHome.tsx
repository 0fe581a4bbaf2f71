/*
 * Shows the feeds in four tabs, one for all kinds and one for each narrower group, and leads from
 * the open tab to the management of the tags behind it. The open tab is kept in a ref, which both
 * the management link and a rebuilt tab view read. Leaving for management raises a counter, and
 * the next focus copies it into state that serves as the tab view's key, so the lists are built
 * and requested again.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { QuestionCard } from '#/cards/QuestionCard';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { withAccount } from '#/core/withAccount';
import { type FeedItem, type FeedKind, feedKinds, searchFeed } from '#/data/community/feeds';
import type { FollowedKind } from '#/data/community/follows';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import { PagedTabView } from '#/widgets/tabs/PagedTabView';

/**
 * `kinds` goes into the request for the feeds, while `followed` picks which tags the management
 * screen lists.
 */
interface Tab {
  title: MessageKey;
  kinds: readonly FeedKind[];
  /** The tags that bring these feeds. */
  followed: FollowedKind;
}

/**
 * The order matters: the `index` prop and the selected tab are positions in this array, so 2 means
 * `fos` and leads to `fos_tags`.
 */
const tabs: Tab[] = [
  { title: 'feeds_all', kinds: feedKinds, followed: 'tags' },
  { title: 'feeds_institute', kinds: ['institute'], followed: 'institute_tags' },
  { title: 'feeds_fos', kinds: ['fos'], followed: 'fos_tags' },
  { title: 'feeds_other', kinds: ['other'], followed: 'other_tags' },
];

/** What is new under the tags that the user follows. `index` is the tab with which the page begins. */
export function FeedsHome({ index = 0 }: { index?: number }) {
  const { t } = I18n;
  const appState = useAppState();
  // A ref outlives the rebuilding of the tab view, and changing it on a swipe causes no render.
  const selected = useRef(index);
  // Who went to manage the tags, or to log in for it, comes back to other feeds.
  const timesManaged = useRef(0);
  const [edition, setEdition] = useState(0);
  // After a visit to a question the counter is unchanged, say 0 and 0, so React keeps the lists
  // and their place. After a visit to management it is 1 against 0, and the changed key mounts new
  // lists.
  useFocusEffect(useCallback(() => setEdition(timesManaged.current), []));
  const open = () =>
    NavigationService.navigate({
      routeName: 'user_followed_feeds',
      params: { kind: tabs[selected.current]!.followed, title: t.tags_management },
    });
  // The counter rises before the account is asked for, so a return from logging in also brings
  // fresh feeds. As it is a ref, nothing is rebuilt until the screen has focus again.
  const manage = () => {
    timesManaged.current += 1;
    withAccount(appState, open);
  };
  return (
    <NavigationView title={t.feeds_moments} right={<RightItem titleContent={{ title: t.manage }} handler={manage} />}>
      <PagedTabView
        key={edition}
        initialPage={selected.current}
        onChangeTab={tab => {
          selected.current = tab;
        }}
        tabStyle={{ paddingHorizontal: 10 }}
        tabs={tabs.map(({ title, kinds }) => ({
          key: title,
          title: t[title],
          // The row key joins the thread with its first reply, so one thread can appear in several
          // rows when different answers brought it there.
          render: () => (
            <BaseFlatList
              request={searchFeed}
              variables={{ kind: kinds }}
              keyExtractor={({ question: { id, replies } }) => `${id} ${replies[0]?.id}`}
              renderItem={({ item }) => <FeedCard feed={item} />}
            />
          ),
        }))}
      />
    </NavigationView>
  );
}

/**
 * The line above the card is two strings joined without a space, the tags and then the words for
 * the kind of news. Tapping an answer opens the first reply, so that handler needs a question that
 * has one.
 */
const FeedCard = ({ feed: { tags, kindDisplay, question } }: { feed: FeedItem }) => (
  <View style={styles.card}>
    <Text style={styles.news}>{tags + kindDisplay}</Text>
    <QuestionCard
      question={question}
      whenTitleTapped={threadID => NavigationService.navigate({ routeName: 'question', params: { threadID } })}
      whenAnswerTapped={({ id: threadID, replies }) =>
        NavigationService.navigate({ routeName: 'answer', params: { threadID, replyID: replies[0]!.id } })
      }
    />
  </View>
);

const styles = StyleSheet.create({
  card: { paddingTop: 12, backgroundColor: '#fff' },
  news: { ...texts.note, marginHorizontal: pageEdge, color: Colors.text_lv1 },
});
