/*
 * Provides the scrolling frame that questions and articles share, and the number of comments with
 * the way to them. Layout events store where the title and the block around it end, and each
 * scroll event compares the offset with these. The results go to the parent as booleans, by which
 * it shows a title in the bar or a further button. The positions are kept in refs, so measuring
 * doesn't draw the page again.
 */
import { type ReactNode, useRef } from 'react';
import { type LayoutChangeEvent, ScrollView, type ScrollViewProps, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { withAccount } from '#/core/withAccount';
import type { Thread } from '#/data/community/Thread';
import { getComments } from '#/data/community/threads';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { TagLabel } from '#/widgets/texts/TagLabel';

export interface ThreadProps {
  thread: Thread;
  replyID?: string;
  /** The service has taken the like. */
  onLiked: () => void;
  onTitlePast: (isPast: boolean) => void;
}

interface PageProps extends Pick<ThreadProps, 'thread' | 'onTitlePast'>, Pick<ScrollViewProps, 'stickyHeaderIndices'> {
  /** Stands under the title and is left behind with it. */
  head: ReactNode;
  /**
   * Like onTitlePast it is called on each scroll event, not just on a change, so it should be
   * cheap, as a state setter is.
   */
  onHeadPast?: (isPast: boolean) => void;
  children?: ReactNode;
}

/** Tags, title and text of a thread, and what follows them. Tells when the reader has scrolled past. */
export function ThreadPage({ thread, head, onTitlePast, onHeadPast, children, ...scrolling }: PageProps) {
  // Where they end; nothing is past before that is known.
  const title = useRef(Number.POSITIVE_INFINITY);
  // Here y is measured from the top of the scrolled content, whereas the end of the title is
  // measured from the top of this block. The two have to be added.
  const block = useRef({ y: 0, height: Number.POSITIVE_INFINITY });
  return (
    <ScrollView
      {...scrolling}
      overScrollMode="never"
      contentInsetAdjustmentBehavior="automatic"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent: { contentOffset } }) => {
        const { y, height } = block.current;
        // Without tags the strip above is 15 high, so a title of one line, 30 high, ends at 15 +
        // 30 = 45: an offset of 45 isn't past it, 46 is.
        onTitlePast(contentOffset.y > y + title.current);
        onHeadPast?.(contentOffset.y > y + height);
      }}
    >
      <Tags thread={thread} />
      <View style={styles.block} onLayout={({ nativeEvent }) => (block.current = nativeEvent.layout)}>
        <Text
          accessibilityRole="header"
          style={styles.title}
          onLayout={({ nativeEvent: { layout } }: LayoutChangeEvent) => (title.current = layout.y + layout.height)}
        >
          {thread.title}
        </Text>
        {head}
      </View>
      {children}
    </ScrollView>
  );
}

/**
 * A tag without a key has no page to open, so it is disabled and its display name serves as the
 * React key.
 */
const Tags = ({ thread }: { thread: Thread }) => (
  <View style={styles.strip}>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tags}>
      {thread.tag.filteredTags.map(({ key, display_name }) => (
        <QvTouchableOpacity
          key={key || display_name}
          accessibilityRole="link"
          disabled={!key}
          onPress={() => NavigationService.navigate({ routeName: 'tag', params: { tagKey: key } })}
          style={styles.tag}
        >
          <TagLabel text={display_name} style={styles.chip} textStyle={styles.chipText} />
        </QvTouchableOpacity>
      ))}
    </ScrollView>
  </View>
);

/** How many comments a thread has, and the way to them. */
export function useComments(thread: Thread) {
  const appState = useAppState();
  // This second request runs beside that of the thread. Until it answers, or if it brings nothing,
  // the comments that came with the thread are counted.
  const { value, refresh } = useLoad(getComments, { id: thread.id });
  // The list of comments gets refresh along, so it can have the count on this page read anew.
  const params = { threadID: thread.id, onRequestReload: refresh };
  return {
    count: (value ?? thread).comments.length,
    // A guest logs in first and reaches the comments afterwards.
    open: () => withAccount(appState, () => NavigationService.navigate({ routeName: 'comment_list', params })),
  };
}

const styles = StyleSheet.create({
  /** Keeps the title off the bar when there are no tags. */
  strip: { minHeight: 15 },
  tags: { paddingHorizontal: pageEdge },
  tag: { minHeight: 44, justifyContent: 'center' },
  chip: { borderColor: Colors.ground, backgroundColor: Colors.ground, paddingHorizontal: 8 },
  chipText: { ...texts.note, color: Colors.text_lv2 },
  block: { paddingHorizontal: pageEdge, paddingBottom: 10 },
  title: { ...texts.pageTitle, marginBottom: 10, fontSize: 20, lineHeight: 30 },
});
