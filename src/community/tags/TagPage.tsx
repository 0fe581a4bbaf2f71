/*
 * Shows one tag with its header, a bar of tabs that sticks to the top, and the threads or guides
 * of the selected tab. `TagPage` loads the tag, or makes a `TagResource` from the names it was
 * given if the service has none, and passes it to `TagThreads`. That component finds out which
 * tabs have content, gives each choice of a tab its own `Rows` and asks for further pages as the
 * user drags. It reports back through `onPinned` whether the tabs are at the top, because the
 * navigation bar changes with it.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, type ScrollEvent, StyleSheet, View } from 'react-native';
import { ThreadItem } from '#/cards/ThreadItem';
import { AskButton } from '#/community/AskButton';
import { Colors } from '#/core/colors';
import { threadUrl } from '#/core/siteAddresses';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { useTabView } from '#/core/usePageView';
import { openWithAccount } from '#/core/withAccount';
import { TagResource } from '#/data/community/TagResource';
import type { Thread } from '#/data/community/Thread';
import { getQATag } from '#/data/community/tags';
import { getTagAnsweredList, getTagHotList, getTagShowcaseList, type ThreadSearch } from '#/data/community/threads';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { Spinner } from '#/widgets/frame/Spinner';
import { texts } from '#/widgets/frame/sharedStyles';
import { EmptyContentView, NetworkErrorRetryView, RetryLine } from '#/widgets/lists/emptyViews';
import { Rows } from '#/widgets/lists/Rows';
import { TabBar } from '#/widgets/tabs/TabBar';
import { guidesOf, TagGuides } from './TagGuides';
import { TagHeader, type TagHeaderProps } from './TagHeader';

type Search = Partial<ThreadSearch>;
/**
 * A request together with the fixed part of its search. Tags, order, offset and size are added
 * where it is called.
 */
type List = readonly [request: (search: ThreadSearch) => Promise<Thread[]>, search: Search];

/**
 * These keys are tab keys and are also sent as `order_by` when a tab loads its rows, so renaming
 * one changes the request. `special` is absent because it shows guides and requests no threads.
 */
const lists: Record<'hot' | 'active' | 'created', List> = {
  hot: [getTagHotList, { exclude_showcase: true, include_pinned: true, num_top_replies: 1 }],
  active: [getTagShowcaseList, { exclude_tags_prefix: '_all_', is_showcase: true }],
  created: [
    getTagAnsweredList,
    { exclude_showcase: true, exclude_tags: 'qv:smq,_not_a_question', show_pending_answer: true },
  ],
};

const titles = {
  hot: 'tag_hot',
  special: 'tag_special',
  active: 'tag_essence',
  created: 'tag_answer',
} satisfies Record<string, MessageKey>;
type TabKey = keyof typeof titles;
/**
 * `Object.keys` keeps the order in which the string keys were written, so `titles` also sets the
 * order of the tabs.
 */
const keys = Object.keys(titles) as TabKey[];

interface Props extends TagHeaderProps {
  tagKey: string;
  /** The `tagName` in Chinese, under which the service files threads. */
  tagCnName?: string;
  /** The tab with which the page begins. */
  selectedTabKey?: string;
  /** Leaves the question out of the bar. */
  exclude_ask?: boolean;
}

/** Threads may also stand under a word that is no tag. */
const getTag = async ({ tag, name, cnName }: { tag: string; name?: string; cnName?: string }) =>
  (await getQATag({ tag })) ?? new TagResource({ key: tag, name: { cn: cnName || name, en: name } });

/** All about one tag, as a screen or as a tab of a page about the same thing. */
export const TagPage = observer(({ exclude_ask, ...rest }: Props) => {
  const { tagKey, tagName, tagCnName } = rest;
  const appState = useAppState();
  const tag = useLoad(getTag, { tag: tagKey, name: tagName, cnName: tagCnName });
  // The account that logs in may follow the tag already, which the tag loaded for the guest can't
  // tell.
  useAfterLogIn(tag.refresh);
  // Kept here and not in `TagThreads` because the title and shadow of the navigation bar depend on
  // it.
  const [isPinned, setPinned] = useState(false);

  useTabView(`qa_tag_${tagKey}`);

  // Reads the tag at the time of the press. Before the tag has loaded both params are undefined,
  // and the question starts without a tag.
  const ask = () =>
    openWithAccount(appState, {
      routeName: 'question_ask',
      params: { defaultTag: tag.value?.word, defaultTagName: tag.value?.name },
    });
  // The bar names the tag only while the tabs are pinned, when the header with its name has
  // scrolled out of view.
  return (
    <NavigationView
      title={isPinned ? tag.value?.key : undefined}
      right={
        tag.value && (
          <>
            {!exclude_ask && <RightItem titleContent={{ title: I18n.t.tag_ask }} handler={ask} />}
            <ShareItem
              icon="share-square-o"
              content={{ title: tag.value.name, link: threadUrl(`tag-${encodeURIComponent(tag.value.key)}`) ?? '' }}
            />
          </>
        )
      }
      options={{ shadow: !isPinned }}
    >
      <Loaded from={tag}>{one => <TagThreads {...rest} tag={one} isPinned={isPinned} onPinned={setPinned} />}</Loaded>
      <AskButton onPress={ask} />
    </NavigationView>
  );
});

interface ThreadsProps extends Omit<Props, 'exclude_ask'> {
  tag: TagResource;
  /** The tabs have reached the top. */
  isPinned: boolean;
  onPinned: (isPinned: boolean) => void;
}

/** A list that can't tell counts as filled. */
const useHasThreads = ([request, search]: List, tags: string) =>
  useLoad(request, { ...search, tags, order_by: 'hot', offset: 0, size: 1 }).value?.length !== 0;

/** Each choice of a tab has rows of its own, so that late ones get under no other. */
const choice = (key: TabKey) => ({ selected: key, rows: new Rows<Thread[], Thread>(10) });

const TagThreads = observer(({ tag, tagKey, selectedTabKey, isPinned, onPinned, ...header }: ThreadsProps) => {
  // Three forms of the tag's name are derived here. For the key `jianglan`, the name `Jianglan`
  // and the Chinese name 江澜, `label` is `Jianglan` and `word` is 江澜. `wide` exists only with an
  // `instituteSlug` and joins the recommended tags with it, as in `宿舍,保研,cn.jianglan`.
  const { instituteSlug, recommendedTags } = tag;
  const label = header.tagName || tagKey;
  const word = header.tagCnName || label;
  const wide = instituteSlug && [...recommendedTags, instituteSlug].join();

  const guides = guidesOf(tag, label);
  // `hot` is true without a check, so there is at least one tab and the default below has
  // something to select. The two hooks ask for a single thread each, whichever tab is selected,
  // because hooks can't be called conditionally.
  const isFilled = {
    hot: true,
    special: guides.length > 0,
    active: useHasThreads(lists.active, wide || tagKey),
    created: useHasThreads(lists.created, wide || tagKey),
  };
  const tabs = keys.filter(key => isFilled[key]).map(key => ({ key, title: I18n.t[titles[key]] }));

  // The tab asked for counts only if it is known and filled at the first render; otherwise the
  // page begins with `hot`. Tab and rows share one state, so no render can pair a tab with the
  // rows of another.
  const [{ selected, rows }, choose] = useState(() =>
    choice(keys.find(key => key === selectedTabKey && isFilled[key]) ?? 'hot'),
  );
  // An effect event, so it uses the current tag and names although the effect below depends on
  // `rows` alone. For `special` it returns early and those rows never start.
  const start = useEffectEvent(() => {
    if (selected === 'special') return;
    const [request, search] = lists[selected];
    // The hot list of an institute searches widely, as in `宿舍,保研,cn.jianglan,jianglan`. The other
    // lists, and `hot` without a slug, search for the one word.
    const tags = selected === 'hot' && wide ? `${wide},${tagKey}` : word;
    rows.start({
      fetch: page => request({ ...search, ...page, tags, order_by: selected, with_content: true }),
      read: threads => threads,
      keyOf: ({ id }) => id,
    });
  });
  // Runs once for each `Rows` object. The cleanup stops the old rows when a tab is pressed or the
  // page closes; coming back to a tab makes new ones, which load from the first page.
  useEffect(() => {
    start();
    return rows.stop;
  }, [rows]);

  const list = useRef<FlatList<Thread | null>>(null);
  // The height of the header, which is also the scroll offset at which the tabs reach the top. It
  // is 0 until measured, and a layout that reports 0 keeps the last value.
  const [top, setTop] = useState(0);
  const [height, setHeight] = useState(0);
  // With the tabs pinned, the list jumps to the offset where they just reach the top, so the new
  // rows are seen from their first one. Otherwise the position stays, with the header still in
  // view.
  function press(index: number) {
    choose(choice(tabs[index]!.key));
    if (isPinned) list.current?.scrollToOffset({ offset: top, animated: false });
  }

  /** Each drag brings one page at most. */
  const isDragged = useRef(false);
  // Serves both scrolling and the end of a drag. With a `top` of 300 the tabs count as pinned from
  // an offset of 292, and a `top` of 0 never counts, or an unmeasured header would pin them at
  // once. The next page is due when at most a tenth of the visible height is left below, such as
  // 80 of 800.
  function scrolled({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }: ScrollEvent) {
    onPinned(top > 0 && contentOffset.y >= top - 8);
    const unseen = contentSize.height - contentOffset.y - layoutMeasurement.height;
    if (!isDragged.current || !rows.all?.length || unseen > layoutMeasurement.height / 10) return;
    // Cleared before the request, so the many scroll events that follow the same drag don't ask
    // for more pages.
    isDragged.current = false;
    rows.next();
  }

  const threads = selected === 'special' ? [] : rows.all;
  const hasFailed = rows.status === 'error';
  // Chooses what stands under the rows. The order of the checks matters: `threads` is undefined
  // before a first answer and empty after an answer without rows.
  function below() {
    if (!threads)
      return hasFailed ? <NetworkErrorRetryView whenTappedRetry={rows.again} style={styles.empty} /> : <Spinner />;
    // True for `special`, whose threads are set to an empty list above, but also for another tab
    // that found nothing; that one then shows the guides too, if there are some.
    if (threads.length === 0)
      return guides.length > 0 ? <TagGuides guides={guides} /> : <EmptyContentView style={styles.empty} />;
    // From here on there are rows, so a failure adds only a line for another try and leaves them
    // in place.
    if (!rows.hasMore) return undefined;
    return hasFailed ? (
      <RetryLine onPress={rows.next} />
    ) : (
      <ActivityIndicator color={Colors.spinner} style={styles.more} />
    );
  }
  // The header is child 0 of the list and the `null` row is child 1, hence the sticky index 1. The
  // least height is what lets a short list scroll far enough: with a `top` of 300 and a `height`
  // of 700 the content is at least 1000 high, which leaves exactly 300 to scroll.
  return (
    <FlatList
      ref={list}
      // The tabs are a row, too, so that they can stay at the top.
      data={[null, ...(threads ?? [])]}
      keyExtractor={thread => thread?.id ?? 'tabs'}
      renderItem={({ item: thread }) =>
        thread ? (
          <ThreadItem thread={thread} selectTag={selected === 'special' ? undefined : selected} isBorder />
        ) : (
          <TabBar tabs={tabs} selected={tabs.findIndex(({ key }) => key === selected)} onPress={press} styles={bar} />
        )
      }
      stickyHeaderIndices={[1]}
      ListHeaderComponent={
        <View onLayout={({ nativeEvent: { layout } }) => setTop(layout.height || top)}>
          <TagHeader {...header} tag={tag} />
        </View>
      }
      ListFooterComponent={below()}
      onLayout={({ nativeEvent: { layout } }) => setHeight(layout.height || height)}
      // So that the tabs can stay at the top over a short list.
      contentContainerStyle={[styles.content, { minHeight: top + height }]}
      scrollIndicatorInsets={{ right: 0.1 }}
      scrollEventThrottle={16}
      onScrollBeginDrag={() => {
        // Only a drag by the user arms loading, so the jump in `press` doesn't bring a page.
        isDragged.current = true;
      }}
      onScroll={scrolled}
      onScrollEndDrag={scrolled}
    />
  );
});

const bar = StyleSheet.create({
  tab: { flexGrow: 1, paddingHorizontal: 4 },
  underline: { width: 24 },
  text: { ...texts.text, color: Colors.text_lv3 },
  activeText: { ...texts.text, fontWeight: 'bold' },
});

const styles = StyleSheet.create({
  // The last row stays clear of the button.
  content: { paddingBottom: 96 },
  more: { marginVertical: 8 },
  // Its words end above the button.
  empty: { paddingTop: 20 },
});
