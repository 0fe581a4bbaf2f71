/*
 * Frames a page about one loaded object. The request runs with the route's variables, and its
 * answer feeds the callbacks for the title, share content, page view, header and body. Title,
 * share and view wait for an answer, so they can rely on having one. With incomplete variables the
 * empty view takes the place of the loaded content.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import type { Institute } from '#/data/content/institute/Institute';
import { InstituteHeader } from '#/institute/InstituteHeader';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { NavShareButton } from '#/widgets/frame/NavShareButton';
import { EmptyContentView } from '#/widgets/lists/emptyViews';

type Variables = Record<string, string>;

interface Props<V extends Variables, T> {
  title?: string | ((answer: T) => string);
  /**
   * May resolve to undefined, as getAlumnus does when the list it gets is empty.
   */
  request: (variables: V) => Promise<T | undefined>;
  /** From the route: a link may lack some, and then leads to nothing. */
  variables: V;
  /** Whose name stands above the content. */
  institute?: (answer: T) => Institute;
  /** What the share board gets; what has no title isn't shared. */
  share: (answer: T) => ComponentProps<typeof NavShareButton>['content'];
  view: (answer: T) => string;
  children: (answer: T) => ReactNode;
}

/** A page of its own about one side of a Chinese institute. */
export const SubPage = observer(
  <V extends Variables, T extends object>({
    title,
    request,
    variables,
    institute,
    share,
    view,
    children,
  }: Props<V, T>) => {
    // An empty or undefined value makes the set incomplete: { key: '' } fails. An object without
    // entries passes, since every is true for an empty array.
    const isComplete = Object.values(variables).every(Boolean);
    // The cast holds because the object handed to useLoad here is variables itself, which is a V.
    const page = useLoad<Variables, T | undefined>(known => request(known as V), isComplete ? variables : null);
    const answer = page.value;
    usePageView(() => page.value && view(page.value));
    const content = answer && share(answer);
    return (
      <NavigationView
        title={typeof title === 'function' ? answer && title(answer) : title}
        right={content?.title ? <NavShareButton content={content} /> : null}
        style={answer && styles.ground}
        scrollEnabled
      >
        {isComplete ? (
          <Loaded from={page}>
            {one => (
              <>
                {institute && <InstituteHeader institute={institute(one)} style={styles.header} />}
                {children(one)}
              </>
            )}
          </Loaded>
        ) : (
          <EmptyContentView />
        )}
      </NavigationView>
    );
  },
);

const styles = StyleSheet.create({
  ground: { backgroundColor: Colors.backgroundGray },
  header: { marginBottom: 10, paddingHorizontal: 15 },
});
