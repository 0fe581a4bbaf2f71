/*
 * Lists the questions that match a text, page by page, with related tags on top. Tags and threads
 * share one list, and instanceof Tag decides on key and appearance of a row.
 */
import { ThreadItem } from '#/cards/ThreadItem';
import { NavigationService } from '#/core/navigation';
import { Tag } from '#/data/community/Tag';
import type { Thread } from '#/data/community/Thread';
import { ToolCard } from '#/widgets/buttons/ToolCard';
import { useThrottled } from '#/widgets/frame/touchables';
import { BaseFlatList } from '#/widgets/lists/BaseFlatList';
import type { SearchTab } from '#/widgets/search/SearchTab';
import { searchQuestions } from './queries';

/** The tags that the best match brings with it stand above the questions. */
function withTags(threads: Thread[], offset: number): (Thread | Tag)[] {
  // Only the first page, at offset 0, gets tags, or they would turn up again in the middle of the
  // list. If nothing was found, threads[0] is undefined and the tags are an empty list. Three tags
  // of which two have a logo put two rows above the threads.
  const tags = offset ? [] : (threads[0]?.tag.tag_as_intro?.relatedTags ?? []);
  return [...tags.filter(tag => tag.hasLogo), ...threads];
}

/** The questions of the community that a text finds. */
export function QASearchResultList({
  q,
  emptyQueryComponent,
  emptyResultComponent,
  listStyle,
}: Pick<SearchTab, 'q'> & Partial<SearchTab>) {
  // Without a component for this case, the list is requested with the empty text.
  if (!q && emptyQueryComponent) return emptyQueryComponent;
  return (
    <BaseFlatList
      request={searchQuestions}
      variables={{ q }}
      rows={withTags}
      keyExtractor={row => (row instanceof Tag ? row.key : row.id)}
      style={listStyle}
      ListEmptyComponent={emptyResultComponent}
      renderItem={({ item }) =>
        item instanceof Tag ? (
          <RelatedTag tag={item} highlightWord={q} />
        ) : (
          <ThreadItem thread={item} highlightWord={q} />
        )
      }
    />
  );
}

/**
 * A component rather than inline code, since useThrottled is a hook and renderItem no place for
 * one.
 */
const RelatedTag = ({ tag, highlightWord }: { tag: Tag; highlightWord: string }) => (
  <ToolCard
    noBorderShadow
    style={{ padding: 12 }}
    imageUrl={tag.logoUrl}
    title={tag.name}
    desc={tag.numParticipantsDisplay}
    highlightWord={highlightWord}
    onPress={useThrottled(() => NavigationService.navigate({ routeName: 'tag', params: { tagKey: tag.key } }))}
  />
);
