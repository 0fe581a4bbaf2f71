import { useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { type WheelItem, WheelPicker, type WheelRef } from './WheelPicker';

export interface CascadeItem extends WheelItem {
  /** The column that follows when this item is chosen. */
  next?: CascadeItem[];
}

interface Column {
  /** Another choice before it makes a column a new one, whose wheel begins at the first row. */
  key: string;
  items: CascadeItem[];
}

const cascades = (dataSource: CascadeItem[][]) => dataSource[0]?.[0]?.next !== undefined;

/** The columns given, or, when items have a `next`, the first one and what follows from the row chosen in each. */
function columnsFor(dataSource: CascadeItem[][], rows: number[]): Column[] {
  if (!cascades(dataSource)) return dataSource.map((items, place) => ({ key: String(place), items }));
  const columns: Column[] = [];
  let key = '';
  for (let items = dataSource[0]; items?.length; ) {
    columns.push({ key, items });
    const row = rows[columns.length - 1] ?? 0;
    key += ` ${row}`;
    items = items[row]?.next;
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
  const wheels = useRef<(WheelRef | null)[]>([]);

  /** The rows that the wheels show now. In a cascade the columns after a turned wheel are old, so their rows don't count. */
  function shown() {
    const rows = columns.map((_, place) => wheels.current[place]?.index ?? 0);
    const turned = cascades(dataSource) ? rows.findIndex((row, place) => row !== (chosen[place] ?? 0)) : -1;
    return turned < 0 ? rows : rows.slice(0, turned + 1);
  }

  function finish() {
    const rows = shown();
    const items = columnsFor(dataSource, rows).map((column, place) => column.items[rows[place] ?? 0]!);
    onOk(
      items.map(({ value }) => value),
      items,
    );
  }

  return (
    <View style={styles.picker}>
      <PickerBar title={title} onCancel={onCancel} onDone={finish} />
      <View style={[styles.wheels, style]}>
        {columns.map(({ key, items }, place) => (
          <WheelPicker
            key={key}
            ref={wheel => {
              wheels.current[place] = wheel;
            }}
            dataSource={items}
            itemHeight={50}
            highlightColor="#d8d8d8"
            style={styles.wheel}
            renderItem={renderRow}
            onValueChange={() => setChosen(shown())}
          />
        ))}
      </View>
    </View>
  );
}

/** Stands over what is chosen in a sheet, and ends it. */
export const PickerBar = ({
  title,
  onCancel,
  onDone,
}: {
  title?: string;
  onCancel: () => void;
  onDone: () => void;
}) => (
  <View style={styles.toolbar}>
    <QvTouchableWithoutFeedback accessibilityRole="button" onPress={onCancel}>
      <Text style={[styles.title, styles.button]}>{I18n.t.cancel}</Text>
    </QvTouchableWithoutFeedback>
    <Text numberOfLines={1} style={[styles.title, { flexShrink: 1 }]}>
      {title}
    </Text>
    <QvTouchableWithoutFeedback accessibilityRole="button" onPress={onDone}>
      <Text style={[styles.title, styles.button]}>{I18n.t.done}</Text>
    </QvTouchableWithoutFeedback>
  </View>
);

const renderRow = ({ label }: WheelItem, _index: number, selected: boolean) => (
  <Text numberOfLines={1} style={selected ? styles.selectedRow : styles.row}>
    {label}
  </Text>
);

const styles = StyleSheet.create({
  picker: { backgroundColor: '#fff' },
  toolbar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  title: { fontSize: 18 },
  button: { padding: 12, color: Colors.themeRed },
  wheels: { flexDirection: 'row', backgroundColor: '#fff' },
  wheel: { flex: 1, backgroundColor: '#fff' },
  row: { ...texts.text, color: Colors.text_lv3 },
  selectedRow: { fontSize: 18, color: '#000' },
});
