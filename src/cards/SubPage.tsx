import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import type { ShareContent } from '#/core/UMShare';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import type { Institute } from '#/data/content/institute/Institute';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { ShareItem } from '#/widgets/frame/ShareItem';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { InstituteHeader } from './InstituteHeader';

type Variables = Record<string, string>;

interface Props<V extends Variables, T> {
  title?: string | ((answer: T) => string);
  request: (variables: V) => Promise<T | null | undefined>;
  /** From the route: a link may lack some, and then leads to nothing. */
  variables: V;
  /** Whose name stands above the content. */
  institute?: (answer: T) => Institute;
  /** What the share board gets; what has no title isn't shared. */
  share: (answer: T) => ShareContent | null | undefined;
  view: (answer: T) => string;
  /** What shows when the service knows of no such record. */
  missing?: ReactNode;
  children: (answer: T) => ReactNode;
}

/** A page of its own about one side of a school. */
export const SubPage = observer(
  <V extends Variables, T extends object>({
    title,
    request,
    variables,
    institute,
    share,
    view,
    missing,
    children,
  }: Props<V, T>) => {
    const isComplete = Object.values(variables).every(Boolean);
    const page = useLoad<Variables, T | null | undefined>(known => request(known as V), isComplete ? variables : null);
    const answer = page.value ?? undefined;
    usePageView(() => (page.value ? view(page.value) : undefined));
    const content = answer && share(answer);
    return (
      <NavigationView
        title={typeof title === 'function' ? answer && title(answer) : title}
        right={content?.title ? <ShareItem icon="share-square-o" content={content} /> : null}
        style={answer && styles.ground}
        scrollEnabled
      >
        {isComplete ? (
          <Loaded from={page} missing={missing}>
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
  ground: { backgroundColor: Colors.ground },
  header: { marginBottom: 8, paddingHorizontal: 15 },
});
