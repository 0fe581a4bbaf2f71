/*
 * Lists the checklists of one kind, or of one of its segments, with a tick on each row. The
 * buttons at the bottom send the ticked ones to be deleted or, where the kind allows it, moved to
 * the bookmarks. Both run through the one `remove` action, because either way the accepted rows
 * leave this list. The list loads by itself and shares nothing with the store behind the home
 * tabs.
 */
import { observer } from 'mobx-react-lite';
import { FlatList, StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import { NativeGateway } from '#/core/shell';
import { useAction } from '#/core/useAction';
import { useAppState } from '#/core/useAppState';
import { useLoad } from '#/core/useLoad';
import { usePageView } from '#/core/usePageView';
import { I18n } from '#/i18n/I18n';
import { ShadowButton } from '#/widgets/buttons/buttons';
import { SelectableCard } from '#/widgets/buttons/SelectableCard';
import { BottomBar } from '#/widgets/frame/BottomBar';
import { Loaded } from '#/widgets/frame/Loaded';
import { LoadingOverlay } from '#/widgets/frame/LoadingOverlay';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { RowSeparator } from '#/widgets/lists/BaseFlatList';
import { EmptyContentView } from '#/widgets/lists/emptyViews';
import { TickAll, useTicks } from '#/widgets/lists/useTicks';
import type { ChecklistNewStatus } from './Checklist';
import { ChecklistCard } from './cards';
import { type ListKind, segments, tabOf } from './kinds';
import { deleteChecklist, getChecklists, moveChecklistToBookmark } from './queries';

/**
 * The parameters with which the checklist home opens this page.
 */
interface Props {
  tabKind: ListKind;
  /** None: those of all segments. */
  listStatus?: ChecklistNewStatus;
}

/** Removes several checklists at once. */
export const ChecklistManager = observer(({ tabKind, listStatus }: Props) => {
  const { stage } = useAppState().userState;
  // Compared with undefined because a status is also an index into `segments`: the first one is 0
  // and would otherwise pass for none.
  const segment = listStatus === undefined ? undefined : segments[listStatus];
  const list = useLoad(getChecklists, { kind: tabKind, status: segment?.status, stage });
  const rows = list.value ?? [];
  const ticks = useTicks(rows, ({ id }) => id);
  const { title, view, isMovable } = tabOf(tabKind);
  const { t } = I18n;
  // No view is named while the list is loading or empty.
  usePageView(rows.length ? `${view}_manage` : undefined);

  // `send` decides what happens to the ticked checklists, and must answer with those it accepted
  // and the reason if some were refused.
  const remove = useAction(async (send: typeof deleteChecklist) => {
    const { ticked } = ticks;
    if (!ticked.length) return NativeGateway.toast('请至少选择一个清单');
    const { accepted, reason } = await send(ticked);
    // The accepted rows go before the reason is thrown, so a partial success still shows. With
    // three ticked and two accepted, two rows vanish, the third stays and the failure is raised.
    // Rows are matched by identity, so `accepted` has to hold the same objects as the list.
    list.set(rows.filter(one => !accepted.includes(one)));
    if (reason) throw reason;
  });
  const button = (text: string, send: typeof deleteChecklist) => (
    <ShadowButton title={text} onPress={() => remove.run(send)} style={styles.button} textStyle={styles.text} />
  );
  return (
    <NavigationView title={I18n.formatString(t.checklist_manager_title, t[title], segment ? t[segment.title] : '')}>
      <Loaded from={list}>
        {all =>
          all.length ? (
            <>
              <FlatList
                data={all}
                extraData={ticks.ticked}
                keyExtractor={({ id }) => id}
                ItemSeparatorComponent={RowSeparator}
                renderItem={({ item }) => (
                  <SelectableCard {...ticks.of(item)}>
                    <ChecklistCard checklist={item} asContent />
                  </SelectableCard>
                )}
              />
              <BottomBar>
                <TickAll ticks={ticks} />
                {isMovable && button(`${t.checklist_move_to} ♥`, moveChecklistToBookmark)}
                {button(t.checklist_delete, deleteChecklist)}
              </BottomBar>
            </>
          ) : (
            <EmptyContentView text="暂无清单" />
          )
        }
      </Loaded>
      <LoadingOverlay visible={remove.busy} />
    </NavigationView>
  );
});

const styles = StyleSheet.create({
  button: { borderWidth: 1, borderColor: Colors.themeRed, backgroundColor: '#fff' },
  text: { color: Colors.themeRed },
});
