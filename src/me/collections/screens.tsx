/*
 * Shows the things a user has gathered or made, either as several tabs under one heading or as a
 * single list on a screen of its own. The tabbed screens share one component and differ in the
 * constant that describes their tabs, titles and page views. Each list reports through onFilled
 * whether it holds something, which decides if the manage button appears. That button opens a
 * manager screen, and the ids deleted there are taken out of the mounted list through its ref. The
 * single screens mainly choose a kind and a title and pass them to the same list component.
 */
import { observer } from 'mobx-react-lite';
import { useMemo, useRef, useState } from 'react';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAppState } from '#/core/useAppState';
import { useFirstView, usePageView } from '#/core/usePageView';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { RightItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { PageView } from '#/widgets/frame/TabbedPage';
import { CustomScrollableTabView } from '#/widgets/tabs/CustomScrollableTabView';
import { CollectionList, type CollectionListRef } from './CollectionList';
import type { CollectionKind } from './kinds';

interface Tab {
  /**
   * Also the key under which the tab's page, its list and its filled state are kept, so it must
   * not repeat within one collection.
   */
  kind: CollectionKind;
  title: MessageKey;
  /** What the page view of the own list ends in. */
  view: string;
  /** The manager can't remove these. */
  isFixed?: true;
}

interface Collection {
  title: MessageKey;
  /**
   * Marks and follows share a manager; the kind passed along with the navigation says which list
   * is meant.
   */
  manager: 'marks_manager' | 'creations_manager';
  /** The beginning of the page views of the own lists, and the view of another user's. */
  views: [own: string, others?: string];
  /**
   * Index 0 is shown first, so a collection needs at least one tab.
   */
  tabs: Tab[];
}

const marks: Collection = {
  title: 'bookmark_my_marks',
  manager: 'marks_manager',
  views: ['my_bookmark_', 'user_bookmark'],
  tabs: [
    { kind: 'answer', title: 'bookmark_answer', view: 'answer' },
    { kind: 'topic', title: 'bookmark_topic', view: 'topic' },
    { kind: 'kept', title: 'bookmark_opportunity', view: 'opportunity', isFixed: true },
    { kind: 'program', title: 'bookmark_program', view: 'program' },
    { kind: 'news', title: 'bookmark_news', view: 'news' },
  ],
};

const follows: Collection = {
  title: 'My Follow',
  manager: 'marks_manager',
  views: ['my_follow_', 'user_follow'],
  tabs: [
    { kind: 'tag', title: 'bookmark_tag', view: 'tag' },
    { kind: 'question', title: 'bookmark_question', view: 'question' },
    { kind: 'user', title: 'bookmark_user', view: 'user' },
  ],
};

/**
 * Has no view for another user's lists. MyCreations fits this, as it passes no uuid and so shows
 * the signed-in user.
 */
const creations: Collection = {
  title: 'My Creations',
  manager: 'creations_manager',
  views: ['my_creates_'],
  tabs: [
    { kind: 'thread', title: 'Questions', view: 'question' },
    { kind: 'reply', title: 'Answers', view: 'answer' },
    { kind: 'dianping', title: 'Comments', view: 'dianping' },
    { kind: 'published', title: 'Opportunities', view: 'opportunity', isFixed: true },
  ],
};

interface Props {
  /** Without it, the signed-in user. */
  uuid?: string;
  /**
   * Replaces the collection's title in the bar. The title given to the manager is still built from
   * the collection's own.
   */
  title?: string;
}

/** A user's things of related kinds, each in its tab. */
const CollectionTabs = observer(({ of, title, ...props }: Props & { of: Collection }) => {
  const appState = useAppState();
  // Fixed at the first render, so a later change of the prop or of the signed-in user doesn't swap
  // the lists under an open screen.
  const [uuid] = useState(props.uuid ?? appState.uuid);
  const isOwn = appState.isMe({ uuid });
  const [shown, show] = useState(0);
  // A kind that hasn't reported yet is undefined, which keeps the manage button away just as false
  // does.
  const [filled, setFilled] = useState<Partial<Record<CollectionKind, boolean>>>({});
  // A ref and not state: the lists are needed only when a deletion comes back, and storing one
  // must not redraw the screen.
  const lists = useRef<Partial<Record<CollectionKind, CollectionListRef | null>>>({});
  const { tabs, views, manager } = of;
  const tab = tabs[shown]!;
  const heading = I18n.t[of.title];

  const manage = () =>
    NavigationService.navigate({
      routeName: manager,
      params: {
        kind: tab.kind,
        title: `${heading}-${I18n.t[tab.title]}`,
        // Bound to the tab that was shown when the manager was opened. The list itself is looked
        // up when the ids arrive, and nothing happens if it is no longer mounted.
        onDeleted: (ids: string[]) => lists.current[tab.kind]?.remove(ids),
      },
    });
  // Another tab draws no list again.
  const pages = useMemo(
    () =>
      tabs.map(({ kind, title: label }) => ({
        key: kind,
        title: I18n.t[label],
        // The page outlives many renders, so onFilled works from the previous state and not from a
        // captured one. If a list repeats what is known, the same object is returned and React has
        // nothing new to draw.
        render: () => (
          <CollectionList
            ref={list => {
              lists.current[kind] = list;
            }}
            kind={kind}
            uuid={uuid}
            onFilled={isFilled =>
              setFilled(before => (before[kind] === isFilled ? before : { ...before, [kind]: isFilled }))
            }
          />
        ),
      })),
    [tabs, uuid],
  );
  // Manage needs three things: the list is the user's own, the tab isn't fixed, and its list has
  // reported entries. The key remounts PageView with each tab, even where the label stays the
  // same, as it does for another user. An own label is joined from two parts: 'my_bookmark_' and
  // 'news' give 'my_bookmark_news'.
  return (
    <NavigationView
      title={title || heading}
      options={{ shadow: false }}
      right={
        isOwn &&
        !tab.isFixed &&
        filled[tab.kind] && (
          <RightItem titleContent={{ title: I18n.t.manage }} tintColor={Colors.text_lv2} handler={manage} />
        )
      }
    >
      <PageView key={tab.kind} label={isOwn ? views[0] + tab.view : views[1]} />
      <CustomScrollableTabView onChangeTab={show} tabs={pages} />
    </NavigationView>
  );
});

export const Bookmarks = (props: Props) => <CollectionTabs of={marks} {...props} />;
export const MyFollows = (props: Props) => <CollectionTabs of={follows} {...props} />;
export const MyCreations = () => <CollectionTabs of={creations} />;

interface PageProps {
  uuid: string;
  title: string;
}

/** One list as a screen of its own. */
const CollectionPage = ({ kind, title, uuid }: PageProps & { kind: CollectionKind }) => (
  <NavigationView title={title}>
    <CollectionList kind={kind} uuid={uuid} />
  </NavigationView>
);

const postViews = { thread: 'user_question', reply: 'user_answer', dianping: 'user_dianping' };

export function MyThreadList(props: PageProps & { kind: keyof typeof postViews }) {
  // The hook is called in either case, as hooks must be, and gets undefined when the list is the
  // user's own.
  useFirstView(useAppState().isMe(props) ? undefined : postViews[props.kind]);
  return <CollectionPage {...props} />;
}

export function MyFollowerList(props: PageProps) {
  useFirstView(useAppState().isMe(props) ? undefined : 'user_follower');
  return <CollectionPage kind="follower" {...props} />;
}

export function MyOpportunityList(props: PageProps) {
  usePageView(useAppState().isMe(props) ? undefined : 'user_opportunity');
  return <CollectionPage kind="published" {...props} />;
}

export function MyFollowers() {
  usePageView('my_follower');
  return <CollectionPage kind="follower" title={I18n.t['My Followers']} uuid={useAppState().uuid} />;
}

/** The marks of one kind. */
export const OthersMarkList = ({ kind, uuid }: { kind: keyof typeof markTitles; uuid: string }) => (
  <CollectionPage kind={kind} title={I18n.t[markTitles[kind]]} uuid={uuid} />
);

/**
 * Stands below OthersMarkList, which reads it only while rendering, when the module has long been
 * evaluated. With satisfies the kinds and message keys are checked, yet the exact keys remain for
 * the type of the kind prop.
 */
const markTitles = {
  question: 'bookmark_question',
  tag: 'bookmark_tag',
  user: 'bookmark_user',
  answer: 'bookmark_answer',
  topic: 'bookmark_topic',
  program: 'bookmark_program',
  news: 'bookmark_news',
  opportunity: 'bookmark_opportunity',
} satisfies Partial<Record<CollectionKind, MessageKey>>;
