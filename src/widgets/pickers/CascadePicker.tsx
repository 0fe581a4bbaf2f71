import { useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET } from '#/core/platform';
import { I18n } from '#/i18n/I18n';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { type WheelItem, WheelPicker } from './WheelPicker';

export interface CascadeItem extends WheelItem {
  /** The column that follows when this item is chosen. */
  next?: CascadeItem[];
}

/** The columns in view: those given, or, when items have a `next`, the first one and what follows from each choice. */
function columnsFor(dataSource: CascadeItem[][], chosen: number[]): CascadeItem[][] {
  if (!dataSource[0]?.[0]?.next) return dataSource;
  const columns: CascadeItem[][] = [];
  for (let column: CascadeItem[] | undefined = dataSource[0]; column; ) {
    columns.push(column);
    column = column[chosen[columns.length - 1] ?? 0]?.next;
  }
  return columns;
}

/** A wheel for each column under a bar with cancel, title and done. It opens on the first rows. Show it in a `BottomSheet`. */
export function CascadePicker({
  dataSource,
  title,
  onOk,
  onCancel,
  style,
}: {
  dataSource: CascadeItem[][];
  title?: string;
  /** The chosen value and item of each column. */
  onOk: (values: CascadeItem['value'][], items: CascadeItem[]) => void;
  onCancel: () => void;
  style?: StyleProp<ViewStyle>;
}) {
  const [chosen, setChosen] = useState<number[]>([]);
  const columns = columnsFor(dataSource, chosen);
  const items = columns.map((column, place) => column[chosen[place] ?? 0] ?? column[0]!);

  function turn(place: number, index: number) {
    const before = columns.slice(0, place).map((_, earlier) => chosen[earlier] ?? 0);
    const after = columns === dataSource ? chosen.slice(place + 1) : [];
    setChosen([...before, index, ...after]);
  }

  return (
    <View style={styles.picker}>
      <View style={styles.toolbar}>
        <QvTouchableWithoutFeedback accessibilityRole="button" onPress={onCancel}>
          <Text style={[styles.title, styles.button]}>{I18n.t.cancel}</Text>
        </QvTouchableWithoutFeedback>
        <Text numberOfLines={1} style={[styles.title, { flexShrink: 1 }]}>
          {title}
        </Text>
        <QvTouchableWithoutFeedback
          accessibilityRole="button"
          onPress={() =>
            onOk(
              items.map(({ value }) => value),
              items,
            )
          }
        >
          <Text style={[styles.title, styles.button]}>{I18n.t.done}</Text>
        </QvTouchableWithoutFeedback>
      </View>
      <View style={[styles.wheels, style]}>
        {columns.map((column, place) => (
          <WheelPicker
            // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place
            key={place}
            dataSource={column}
            selectedValue={items[place]!.value}
            itemHeight={50}
            highlightColor="#d8d8d8"
            style={styles.wheel}
            renderItem={renderRow}
            onValueChange={(_value, index) => turn(place, index)}
          />
        ))}
      </View>
    </View>
  );
}

const renderRow = ({ label }: WheelItem, _index: number, selected: boolean) => (
  <Text numberOfLines={1} style={selected ? styles.selectedRow : styles.row}>
    {label}
  </Text>
);

const styles = StyleSheet.create({
  picker: { backgroundColor: '#fff', paddingBottom: BOTTOM_INSET },
  toolbar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  title: { fontSize: 18 },
  button: { padding: 12, color: Colors.themeRed },
  wheels: { flexDirection: 'row', backgroundColor: '#fff' },
  wheel: { flex: 1, backgroundColor: '#fff' },
  row: { fontSize: 14, color: Colors.text_lv3 },
  selectedRow: { fontSize: 18, color: '#000' },
});
