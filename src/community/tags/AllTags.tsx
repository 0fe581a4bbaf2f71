/*
 * Shows the community's tags in two columns, the kinds on the left and the tags of the selected
 * kind on the right. `AllTags` loads the kinds, leaves out those that don't suit the user's scene
 * and hands the selected one to `TagsOfKind`, which requests its tags and can narrow them by a
 * label from `LabelFilter`. The selected kind is state of the outer component and the label is
 * state of the inner one. `AllTagsPage` puts a navigation bar around it all and tells its opener
 * when it goes away.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentRef, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { TagRowWithFollow } from '#/cards/TagRowWithFollow';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Scene } from '#/core/UserState';
import { useAfterLogIn } from '#/core/useAfterLogIn';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { withAccount } from '#/core/withAccount';
import type { Tag, TagKindGroup } from '#/data/community/Tag';
import { getHomeTags, getTags, tagSearch } from '#/data/community/tags';
import { I18n } from '#/i18n/I18n';
import { RightItem, SearchItem } from '#/widgets/frame/barItems';
import { Loaded } from '#/widgets/frame/Loaded';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { BaseFlatList, type BaseFlatListRef } from '#/widgets/lists/BaseFlatList';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { DropdownPanel } from '#/widgets/pickers/DropdownPanel';

/** Kinds of tags that don't suit what the user plans. */
const unsuitable: Partial<Record<Scene, string[]>> = {
  undergraduate_abroad: ['institute_zh', 'curriculum_study'],
  domestic_graduate: ['misc', 'institute', 'curriculum_study'],
  career: ['misc', 'institute', 'curriculum_study'],
  graduate_abroad: ['curriculum_study'],
};
/**
 * Applies when the user has no scene, and also when the scene has no entry in the table above.
 */
const unsuitableForOthers = ['misc', 'institute'];

interface Props {
  /** The kind with which the page begins. */
  defaultKindKey?: string;
}

/** The tags of the community by kind. */
export const AllTags = observer(({ defaultKindKey }: Props) => {
  const { scene } = useAppState().userState;
  const kinds = useLoad(getTags);
  // The prop only seeds the state, so a later change of it doesn't move the selection.
  const [chosen, choose] = useState(defaultKindKey);
  // A kind with the key `hidden` is left out for everybody. For the scene `career` the whole list
  // is `hidden`, `misc`, `institute` and `curriculum_study`.
  const hidden = ['hidden', ...((scene && unsuitable[scene]) ?? unsuitableForOthers)];
  return (
    <Loaded from={kinds}>
      {all => {
        const shown = all.filter(({ key }) => !hidden.includes(key));
        // The selection is worked out anew on each render. A key that is unknown, or that the
        // user's scene hides, gives way to the first kind shown, so the right column can't show a
        // kind that is absent on the left.
        const selected = shown.find(({ key }) => key === chosen) ?? shown[0];
        // With no kind left, `shown[0]` is undefined and there is nothing to render below.
        if (!selected) return <EmptyContentView />;
        return (
          <View style={styles.page}>
            <ScrollView style={styles.kinds} showsVerticalScrollIndicator={false}>
              {shown.map(({ key, name }) => (
                <QvTouchableOpacity
                  key={key}
                  accessibilityRole="tab"
                  accessibilityState={{ selected: key === selected.key }}
                  style={styles.kind}
                  onPress={() => choose(key)}
                >
                  <Text style={[styles.kindName, key === selected.key && styles.selected]}>{name}</Text>
                </QvTouchableOpacity>
              ))}
            </ScrollView>
            <TagsOfKind key={selected.key} kind={selected} />
          </View>
        );
      }}
    </Loaded>
  );
});

/**
 * The parent gives this component the kind as its React key, so another kind mounts a new one,
 * with a new list and no label chosen. Without that key a label of one kind would go on filtering
 * the next.
 */
function TagsOfKind({ kind: { key, name, labels } }: { kind: TagKindGroup }) {
  const list = useRef<BaseFlatListRef<Tag>>(null);
  // While this is undefined the request carries all labels of the kind, or no label at all if the
  // kind has none. With 华东, 华中 and 西北, pressing 华中 sends `['华中']`, and pressing it again sends all
  // three.
  const [label, setLabel] = useState<string>();
  // The featured tags come from `getHomeTags`, which takes neither search nor offset. That is why
  // `more` answers false for them: a further request would ask for the same tags again.
  const isFeatured = key === 'featured';
  // The rows show whether the account follows each tag, so they are fetched again once somebody
  // has logged in.
  useAfterLogIn(() => list.current?.renew(true));
  return (
    <View style={styles.tags}>
      <View style={styles.header}>
        <Text style={styles.title}>{name}</Text>
        {(key === 'institute_zh' || key === 'institute') && (
          <LabelFilter
            labels={labels}
            selected={label}
            // The chosen one, pressed again, gives all tags back.
            onSelect={pressed => setLabel(pressed === label ? undefined : pressed)}
          />
        )}
      </View>
      <BaseFlatList
        ref={list}
        request={(search: Parameters<typeof tagSearch>[0]) => (isFeatured ? getHomeTags() : tagSearch(search))}
        variables={{
          exclude_tags: 'qv:smq,_not_a_question',
          label: label ? [label] : labels.length ? labels : undefined,
        }}
        more={isFeatured ? () => false : undefined}
        renderItem={({ item }) => (
          <QvTouchableOpacity
            accessibilityRole="link"
            onPress={() => NavigationService.navigate({ routeName: 'tag', params: { tagKey: item.key } })}
          >
            <TagRowWithFollow tag={item} useFollowFeature isNarrow />
          </QvTouchableOpacity>
        )}
        keyExtractor={tag => tag.key}
      />
    </View>
  );
}

interface FilterProps {
  labels: string[];
  selected?: string;
  onSelect: (label: string) => void;
}

/**
 * Holds nothing but whether its menu is open. What a press on the selected label means is up to
 * `onSelect`, so this component reports each press alike.
 */
function LabelFilter({ labels, selected, onSelect }: FilterProps) {
  // The panel gets this ref as its `bar`, so it has to stay on the view around the button.
  const button = useRef<ComponentRef<typeof View>>(null);
  const [isOpen, setOpen] = useState(false);
  // Every choice closes the menu, also one that takes the filter away.
  function select(label: string) {
    onSelect(label);
    setOpen(false);
  }
  // The menu is as high as the panel has room for, up to 370: a `room` of 200 gives 200, and one
  // of 600 gives 370. Labels beyond that are reached by scrolling.
  return (
    <View ref={button}>
      <QvTouchableOpacity accessibilityRole="button" style={styles.filter} onPress={() => setOpen(true)}>
        <Text style={styles.label}>{I18n.t.filter}</Text>
        <Icon name="filter" size={14} color={Colors.text_lv3} />
      </QvTouchableOpacity>
      {isOpen && (
        <DropdownPanel bar={button} onClose={() => setOpen(false)}>
          {room => (
            <ScrollView style={[styles.labels, { maxHeight: Math.min(370, room) }]}>
              {labels.map(label => (
                <QvTouchableOpacity
                  key={label}
                  accessibilityRole="button"
                  style={styles.labelRow}
                  onPress={() => select(label)}
                >
                  <Text style={[styles.label, label === selected && styles.selected]}>{label}</Text>
                </QvTouchableOpacity>
              ))}
            </ScrollView>
          )}
        </DropdownPanel>
      )}
    </View>
  );
}

interface PageProps extends Props {
  /** Leaves out asking and searching. */
  hideHeader?: boolean;
  /**
   * Called when the page unmounts, whichever way the user leaves it.
   */
  onClose?: () => void;
}

export function AllTagsPage({ hideHeader, onClose, ...rest }: PageProps) {
  const appState = useAppState();
  usePageView('qa_tag_all');
  // As an effect event this calls the `onClose` of the latest render, while the effect below needs
  // no dependencies. With `onClose` as a dependency, the cleanup would also run whenever the
  // opener passed a new function, and so report a close while the page is still open.
  const close = useEffectEvent(() => onClose?.());
  useEffect(() => () => close(), []);

  // Given to `withAccount` as a callback, not called directly, because asking needs an account.
  const ask = () => NavigationService.navigate({ routeName: 'question_ask' });
  return (
    <NavigationView
      title={I18n.t.qa_tags}
      right={
        !hideHeader && (
          <>
            <RightItem
              titleContent={{ title: I18n.t.ask }}
              handler={() => withAccount(appState, ask, { unReloaNewdContentDotStatus: true })}
            />
            <SearchItem label={I18n.t.search_tags} to={{ routeName: 'qa_search' }} />
          </>
        )
      }
    >
      <AllTags {...rest} />
    </NavigationView>
  );
}

/**
 * The width of the column of kinds and also the left margin of the label menu. One constant keeps
 * the two in step.
 */
const KINDS = 84;

/**
 * A `ScrollView` grows by default. `flexGrow: 0` keeps the kinds at their fixed width within the
 * row, and lets the label menu be no higher than its labels.
 */
const styles = StyleSheet.create({
  page: { flex: 1, flexDirection: 'row' },
  kinds: { flexGrow: 0, width: KINDS, backgroundColor: Colors.ground },
  kind: { minHeight: 48, justifyContent: 'center', paddingHorizontal: 4, paddingVertical: 6 },
  kindName: { ...texts.text, textAlign: 'center', color: Colors.text_lv3 },
  selected: { color: Colors.themeRed },
  tags: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', height: 44, paddingHorizontal: 12 },
  title: { ...texts.text, flex: 1, fontWeight: 'bold' },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 44 },
  labels: { flexGrow: 0, marginLeft: KINDS, backgroundColor: '#fff' },
  labelRow: { height: 37, justifyContent: 'center', paddingHorizontal: 12 },
  label: { ...texts.text, color: Colors.text_lv3 },
});
