/*
 * Draws one user's collection of a given kind as a paged list and lets pages change it from
 * outside. The kind's entry in `kinds` supplies the request, the row ids, the drawing and the tap,
 * so nothing here depends on what a row holds. Rows leave by id, whether a parent calls the ref, a
 * tapped page reports back through `around`, or a return to the screen finds them deleted.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { Colors } from '#/core/colors';
import { testLabel } from '#/core/platform';
import { humanTimeline } from '#/core/times';
import { useAppState } from '#/core/useAppState';
import { useLater } from '#/core/useLater';
import { useRefreshOnFocus } from '#/core/useLoad';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';
import { BaseFlatList, type BaseFlatListRef, isFull } from '#/widgets/lists/BaseFlatList';
import { useSwitches } from '#/widgets/lists/useSwitches';
import { type CollectionKind, type Kind, kinds, type ListAround } from './kinds';

export interface CollectionListRef {
  remove: (ids: string[]) => void;
}

interface Props {
  kind: CollectionKind;
  uuid: string;
  /** Hears whether there is anything in it. */
  onFilled?: (isFilled: boolean) => void;
  ref?: Ref<CollectionListRef>;
}

/** What a user keeps, follows or has written, of one kind. */
export const CollectionList = observer(({ kind, uuid, onFilled, ref }: Props) => {
  const appState = useAppState();
  const list = useRef<BaseFlatListRef<unknown>>(null);
  const {
    request,
    idOf,
    timeOf,
    labelOf,
    draw,
    open,
    controls,
    nothing,
    sharedKind,
    isLeftOut,
    isDeleted,
  }: Kind<unknown> = kinds[kind];
  // Both the ref and `around` come through here. The ids must be those that `idOf` gives, or no
  // row matches and nothing goes.
  const remove = (ids: string[]) => list.current?.remove(row => ids.includes(idOf(row)));
  useImperativeHandle(ref, () => ({ remove }));

  const later = useLater();
  const isOwn = appState.isMe({ uuid });
  // Another user's list passes no kind, since the shared switches tell what the current user
  // keeps, not what that user does.
  useSwitches(list, isOwn ? sharedKind : undefined, idOf);
  // Kinds without `isDeleted` skip this, and so does a list that isn't mounted yet.
  useRefreshOnFocus(() => isDeleted && list.current?.remove(isDeleted));
  const around: ListAround = { remove: id => remove([id]), renew: () => later(() => list.current?.refreshChanged()) };
  return (
    <BaseFlatList<Parameters<typeof request>[0], readonly unknown[], unknown>
      ref={list}
      request={page => request(page, appState.userState.stage)}
      variables={{ uuid }}
      rows={all => all.filter(row => !isLeftOut?.(row))}
      more={isFull}
      keyExtractor={idOf}
      section={timeOf && (row => humanTimeline(timeOf(row)))}
      ListEmptyText={nothing[isOwn ? 0 : 1]}
      onRows={rows => onFilled?.(Boolean(rows?.length))}
      renderItem={({ item }) => {
        // Runs while the row renders, so a kind's `open` must do no more than return the function
        // that navigates. When it returns undefined, the row is drawn but can't be pressed.
        const press = open?.(item);
        const label = labelOf?.(item);
        return (
          <View style={{ backgroundColor: '#fff' }}>
            <QvTouchableHighlight
              underlayColor={Colors.tapEffectColor}
              disabled={!press}
              onPress={() => press?.(around)}
              {...(label && testLabel(label))}
            >
              <View>{draw(item)}</View>
            </QvTouchableHighlight>
            {controls?.(item, around)}
          </View>
        );
      }}
    />
  );
});
