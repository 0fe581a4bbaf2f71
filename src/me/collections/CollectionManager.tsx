/*
 * Lets the user tick rows of one kind and delete them together. Rows come from the same `kinds`
 * table as in the plain list, and the loaded ones are copied into state so that the ticks and the
 * bottom bar can follow them. A deletion runs through the kind's `remove`, and what the service
 * accepted then leaves both this list and, through `onDeleted`, the caller's.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { SelectableCard } from '#/widgets/buttons/SelectableCard';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge } from '#/widgets/frame/sharedStyles';
import { BaseFlatList, type BaseFlatListRef, isFull } from '#/widgets/lists/BaseFlatList';
import { useSwitches } from '#/widgets/lists/useSwitches';
import { TickAll, useTicks } from '#/widgets/lists/useTicks';
import { type CollectionKind, type Kind, kinds } from './kinds';

interface Props {
  kind: CollectionKind;
  title: string;
  /** Gets what has gone. */
  onDeleted?: (ids: string[]) => void;
}

/**
 * A kind without an entry gives `usePageView` undefined, as does any kind before its rows have
 * arrived.
 */
const views: Partial<Record<CollectionKind, string>> = {
  tag: 'my_follow_manage_tag',
  news: 'my_bookmark_news_manage',
};

/** Removes several things at once from what the user keeps, follows or has written. */
export const CollectionManager = observer(({ kind, title, onDeleted }: Props) => {
  const { uuid, userState } = useAppState();
  // Identifies this very screen, so that `show` closes it and not another.
  const { key } = useRoute();
  const list = useRef<BaseFlatListRef<unknown>>(null);
  // Falls back to `draw` for kinds that look the same with and without a tick box.
  const { request, idOf, draw, drawTicked = draw, isFixed, remove, nothing, sharedKind }: Kind<unknown> = kinds[kind];
  useSwitches(list, sharedKind, idOf);
  const [rows, setRows] = useState<readonly unknown[]>();
  // Fixed rows are kept out here as well as disabled on their card, so ticking all can't pick up a
  // row that the service won't remove. Before the first load there is nothing to tick.
  const ticks = useTicks(rows?.filter(row => !isFixed?.(row)) ?? [], idOf);
  usePageView(rows && views[kind]);

  // Undefined stands for no rows yet and changes nothing. An empty first result closes the page,
  // but an empty array after rows have been set doesn't, so deleting the last row leaves the user
  // here with the empty text.
  function show(all: readonly unknown[] | undefined) {
    // There has never been anything to manage.
    if (!rows && all && !all.length) NavigationService.close(key);
    if (all) setRows(all);
  }
  // Accepted rows are taken away before the reason is thrown, so a partial failure still shows
  // what has gone. With three ticked and one refused, two ids go to `onDeleted` and leave the
  // list, and then the refusal's reason reaches `useAction`. Throwing first would leave two
  // deleted rows standing.
  const removal = useAction(async () => {
    const { ticked } = ticks;
    // Published and kept opportunities and followers have no `remove`, so for them the button does
    // nothing.
    if (!remove) return;
    const { accepted, reason } = await remove(ticked);
    const ids = accepted.map(idOf);
    onDeleted?.(ids);
    list.current?.remove(row => ids.includes(idOf(row)));
    if (reason) throw reason;
  });
  return (
    <NavigationView title={title}>
      <BaseFlatList<Parameters<typeof request>[0], readonly unknown[], unknown>
        ref={list}
        request={page => request(page, userState.stage)}
        variables={{ uuid }}
        more={isFull}
        keyExtractor={idOf}
        extraData={ticks.ticked}
        onRows={show}
        ListEmptyText={nothing[0]}
        renderItem={({ item }) => (
          <SelectableCard {...ticks.of(item)} disabled={isFixed?.(item)} style={styles.card}>
            <View>{drawTicked(item)}</View>
          </SelectableCard>
        )}
      />
      {rows && (
        <BottomBar>
          <TickAll ticks={ticks} />
          <ShadowButton
            title={I18n.t.delete}
            disable={!ticks.ticked.length}
            onPress={() => void removal.run()}
            style={styles.button}
            textStyle={{ color: Colors.themeRed }}
          />
        </BottomBar>
      )}
      <LoadingOverlay visible={removal.busy} />
    </NavigationView>
  );
});

const styles = StyleSheet.create({
  card: { padding: 0, paddingLeft: pageEdge },
  button: { borderWidth: 1, borderColor: Colors.themeRed, backgroundColor: '#fff' },
});
