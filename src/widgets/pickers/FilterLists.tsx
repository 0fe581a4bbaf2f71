/*
 * Shows a tree of options as lists side by side, each further list holding what lies below an
 * option of the one before. Pressing an option that has others below it only walks the path, which
 * is local state. Pressing one at the end of a branch records the choice in the group, drops the
 * walked path and tells the caller. The columns, their common height and the marks all derive from
 * that path.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, PixelRatio, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import type { OptionGroupClass, SingleOptionClass } from './options';

/** What stays free below the columns. */
export const MARGIN_BOTTOM_TO_SCREEN = 30;

/**
 * Grows with the system's font size but never falls below 40: a scale of 1.5 gives 60, one of 0.85
 * still 40. `getItemLayout` counts on rows of exactly this height.
 */
const ROW = 40 * Math.max(1, PixelRatio.getFontScale());

/** The options of a group: a column for the top ones and one more for each step of the path that is walked. */
export const FilterLists = observer(
  ({
    group,
    onSelected,
    maximumHeight,
    ticked,
    style,
  }: {
    group: OptionGroupClass;
    /**
     * Called only for an option with nothing below it, once the group has recorded it.
     */
    onSelected: (option: SingleOptionClass) => void;
    maximumHeight: number;
    /** A white panel with lines, and a tick at what is chosen. */
    ticked?: boolean;
    style?: StyleProp<ViewStyle>;
  }) => {
    // The last pressed option that leads to a further column. While it is undefined, the path
    // comes from the group's own selection.
    const [touched, touch] = useState<SingleOptionClass>();
    const path = touched ? group.pathTo(touched) : group.getSubSelectedOptions();
    // An option without any below it adds no column: a path of a parent and its last option gives
    // two, the top one and the parent's.
    const columns = [group.options, ...path.map(option => option.next).filter(next => next.length)];

    function press(option: SingleOptionClass) {
      // Stands before both branches, so such an option neither opens a column nor gets chosen.
      if (option.noTouchable) return;
      if (option.next.length) {
        // The group is left alone here, so its choice holds until an option at the end of a branch
        // is pressed.
        touch(option);
      } else {
        // Comes before `onSelected`, so that the caller finds the new choice in the group.
        group.choose(option);
        touch(undefined);
        onSelected(option);
      }
    }

    const markedColor = ticked ? Colors.themeRed : '#c65a4e';
    // The longest column sets the height for all: with 4 and 9 rows of 40 it is 360, or 300 if
    // that is the maximum. The top column is in the list even when empty, so `Math.max` has a
    // number to work on.
    const height = Math.min(Math.max(...columns.map(column => column.length)) * ROW, maximumHeight);
    return (
      <View style={[styles.ground, ticked && [styles.curved, columns.length === 1 && styles.white], { height }, style]}>
        {columns.map((column, depth) => {
          // The walked path wins over the recorded choice, so the mark moves with a press before
          // anything is chosen. A column that the path doesn't reach into falls back to its
          // selected option.
          const marked = column.find(option => path.includes(option)) ?? column.find(option => option.selected);
          return (
            <FlatList
              // biome-ignore lint/suspicious/noArrayIndexKey: a column is its depth and the option that it belongs to
              key={`${depth} ${column[0]?.privious?.index}`}
              style={[styles.column, depth > 0 ? styles.white : columns.length > 1 && { maxWidth: 142 }]}
              data={column}
              extraData={marked}
              keyExtractor={(_option, index) => String(index)}
              getItemLayout={(_data, index) => ({ length: ROW, offset: ROW * index, index })}
              initialNumToRender={Math.ceil(maximumHeight / ROW)}
              showsVerticalScrollIndicator={false}
              keyboardShouldPersistTaps="handled"
              renderItem={({ item }) => (
                <QvTouchableWithoutFeedback
                  accessibilityState={{ selected: item === marked, disabled: item.noTouchable }}
                  onPress={() => press(item)}
                >
                  <View style={[styles.row, ticked && styles.lined]}>
                    <Text
                      numberOfLines={2}
                      style={[
                        styles.title,
                        ticked ? { flexShrink: 1 } : depth > 0 && { textAlign: 'center' },
                        item.noTouchable && { color: '#aaa' },
                        item === marked && { color: markedColor },
                      ]}
                    >
                      {item.title}
                    </Text>
                    {ticked && item === marked && !item.next.length && (
                      <Icon name="check" size={14} color={markedColor} />
                    )}
                  </View>
                </QvTouchableWithoutFeedback>
              )}
            />
          );
        })}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  ground: { flexDirection: 'row', backgroundColor: '#f8f8f8' },
  curved: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12, overflow: 'hidden' },
  white: { backgroundColor: '#fff' },
  column: { flex: 1 },
  row: { height: ROW, justifyContent: 'center', paddingHorizontal: 8 },
  lined: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderColor: Colors.ground,
  },
  title: { ...texts.text, color: Colors.paragraphGray },
});
