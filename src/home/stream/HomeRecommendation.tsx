/*
 * Shows one recommendation stream as an endless list, or a form for setting the school when the
 * stream needs one that the user lacks. The stream object holds the rows and the state of loading;
 * this component starts and stops it, passes scroll events, pulls and retries to it, and redraws
 * as it changes. Starting replaces what is there, for a new account, school or filter, while
 * refreshing looks for new items on demand. The parent can trigger a refresh through the ref.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  ActivityIndicator,
  FlatList,
  RefreshControl,
  type ScrollEvent,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { Colors } from '#/core/colors';
import { tellFailure } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { StreamContent } from '#/data/community/StreamContent';
import type { HomeRecommendationStore } from '#/data/configuration/HomeRecommendationStore';
import { I18n } from '#/i18n/I18n';
import { Spinner } from '#/widgets/frame/Spinner';
import { EmptyContentView, NetworkErrorRetryView, RetryLine } from '#/widgets/lists/emptyViews';
import { StreamCard } from './cards';
import { FilterButton } from './FilterDrawer';
import { InstituteSetView } from './InstituteSetView';
import { RefreshNotification } from './RefreshNotification';
import type { StreamRow } from './rows';
import { Stream } from './Stream';
import { type StreamSetting, sourceOf, streams } from './streams';

export interface HomeRecommendationRef {
  /** Jumps to the top and looks for new items. */
  refresh: () => void;
}

/** An endless list of recommendations with banners and chosen items between them. */
export const HomeRecommendation = observer(
  ({
    stream,
    store,
    listHeader,
    onScroll,
    ref,
  }: {
    stream: keyof typeof streams;
    store: HomeRecommendationStore;
    listHeader?: ReactElement;
    onScroll?: (event: ScrollEvent) => void;
    ref?: Ref<HomeRecommendationRef>;
  }) => {
    const appState = useAppState();
    const setting: StreamSetting = streams[stream];
    // Created once, on the first render. A later change of the `stream` or `store` prop would not
    // reach it, so another stream needs a newly mounted component.
    const [items] = useState(() => new Stream(sourceOf(setting, { appState, store })));
    const list = useRef<FlatList<StreamRow>>(null);

    const { isTrial, accountInfo, homeRefreshStore } = appState;
    const { institute, tag } = accountInfo?.account ?? {};
    const slug = institute?.slug;
    // A board is about the school that the user has set.
    const { list: board } = setting;
    // A 'default' stream never needs a school. For another board a trial user always sees the
    // form, and so does an account whose tag has no school slug.
    const needsSchool = board !== 'default' && (isTrial || !tag?.institute_slug);

    // Also serves as the reload after filters change. For the home stream the refresh store is
    // reset first.
    const start = () => {
      if (stream === 'home') homeRefreshStore.reset();
      items.start();
    };
    // biome-ignore lint/correctness/useExhaustiveDependencies: another account or another school has other recommendations
    useEffect(() => {
      // Nothing is requested while the school form shows; once the school is set, `needsSchool`
      // turns false and the effect runs again.
      if (!needsSchool) start();
      // Stops the stream on unmount and before each restart. The method is passed without its
      // object, as are `next` and `retry` below, so these must stay bound.
      return items.stop;
    }, [items, isTrial, slug, needsSchool]);

    const scrollToTop = (animated = true) => list.current?.scrollToOffset({ offset: 0, animated });
    // A failure is told to the user here, since neither the pull gesture nor the parent waits for
    // the promise.
    const look = () => void items.refresh().catch(tellFailure);
    const refresh = () => {
      // Jumps without animation, so the list is at the top before the search for new items begins.
      scrollToTop(false);
      look();
    };
    // Has no dependency list, so the handle is renewed on each render and its `refresh` is never a
    // stale one.
    useImperativeHandle(ref, () => ({ refresh }));

    // Keeps its identity as long as the setting does; a new function on each render would make the
    // list draw its rows again.
    const draw = useCallback(
      ({ item, index }: { item: StreamRow; index: number }) => (
        <StreamCard row={item} setting={setting} isFirst={index === 0} />
      ),
      [setting],
    );

    // Must stay below the hooks, which have to run in the same order whether or not the form
    // shows.
    if (needsSchool) {
      return (
        <ScrollView style={styles.school} onScroll={onScroll} keyboardShouldPersistTaps="handled">
          <InstituteSetView kind={board} />
        </ScrollView>
      );
    }
    // Until the first items arrive, the page shows a spinner or, after a failure, a full retry
    // view. Once there are items, the list stays and a later failure appears in its footer.
    const { rows } = items;
    return (
      <View style={styles.page}>
        {setting.hasFilters && <FilterButton filters={store.filters} reload={start} />}
        <View style={styles.page}>
          <RefreshNotification found={items.found} />
          {items.items ? (
            <FlatList
              ref={list}
              data={rows}
              renderItem={draw}
              keyExtractor={row => (row instanceof StreamContent ? row.id : row.key)}
              ListHeaderComponent={listHeader}
              ListEmptyComponent={<EmptyContentView text={I18n.t.home_recommendation_empty_tip} style={styles.empty} />}
              ListFooterComponent={
                rows.length ? <Footer items={items} refresh={refresh} scrollToTop={scrollToTop} /> : undefined
              }
              refreshControl={<RefreshControl refreshing={items.running === 'refresh'} onRefresh={look} />}
              onEndReached={items.next}
              onEndReachedThreshold={0.01}
              onScroll={onScroll}
              scrollEventThrottle={16}
              removeClippedSubviews
            />
          ) : items.failed ? (
            <NetworkErrorRetryView whenTappedRetry={items.retry} style={styles.failed} />
          ) : (
            <Spinner text="正在加载" />
          )}
        </View>
      </View>
    );
  },
);

/** What follows the last row: more rows, another try, or the end. */
const Footer = observer(
  ({ items, refresh, scrollToTop }: { items: Stream; refresh: () => void; scrollToTop: () => void }) => {
    // Checked first, because a failed stream has not ended either and would otherwise show a
    // spinner that nothing stops.
    if (items.failed) return <RetryLine onPress={items.retry} />;
    if (!items.isEnded) return <ActivityIndicator color={Colors.spinner} style={styles.more} />;
    // The two languages differ in more than words: the Chinese link jumps up and looks for new
    // items, the other just scrolls to the top.
    if (!I18n.isChinese) {
      return (
        <Text style={styles.end}>
          There's nothing new，please go to{' '}
          <Text style={styles.link} onPress={scrollToTop}>
            Discover
          </Text>
        </Text>
      );
    }
    return (
      <Text style={styles.end}>
        已经到底啦去
        <Text style={styles.link} onPress={refresh}>
          刷新
        </Text>
        看看吧
      </Text>
    );
  },
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.ground },
  // Beside the adviser's button.
  failed: { flex: 1, paddingHorizontal: 45, backgroundColor: Colors.ground },
  school: { backgroundColor: '#fff' },
  empty: { backgroundColor: Colors.ground },
  more: { marginVertical: 8 },
  end: { paddingVertical: 14, textAlign: 'center', color: Colors.text_lv2 },
  link: { fontWeight: 'bold', color: Colors.themeRed },
});
