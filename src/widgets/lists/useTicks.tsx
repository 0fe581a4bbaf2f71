import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

/**
 * Rows that the user ticks, one by one or all. Ticks survive when more rows come or the same ones are loaded again, and
 * end with their row. Rows that can't be ticked are left out of `rows`.
 *
 *     const ticks = useTicks(rows, row => row.id);
 *     <SelectableCard {...ticks.of(row)}>…</SelectableCard>
 *     <TickAll ticks={ticks} />
 */
export function useTicks<T>(rows: readonly T[], keyOf: (row: T) => string) {
  const [keys, setKeys] = useState<string[]>([]);
  const known = new Map(rows.map(row => [keyOf(row), row]));
  const kept = keys.filter(key => known.has(key));
  if (kept.length < keys.length) setKeys(kept);
  const isAll = known.size > 0 && kept.length === known.size;

  return {
    /** In the order in which they were ticked. */
    ticked: kept.map(key => known.get(key)!),
    isAll,
    isEmpty: !known.size,
    tickAll: () => setKeys(isAll ? [] : [...new Set([...kept, ...known.keys()])]),
    /** What the row's `SelectableCard` takes. */
    of(row: T) {
      const key = keyOf(row);
      return {
        checked: kept.includes(key),
        onChange: (isTicked: boolean) =>
          setKeys(before => [...before.filter(one => one !== key), ...(isTicked ? [key] : [])]),
      };
    },
  };
}

/** Ticks every row, or none when all are ticked. */
export const TickAll = ({
  ticks: { isAll, isEmpty, tickAll },
}: {
  ticks: Pick<ReturnType<typeof useTicks>, 'isAll' | 'isEmpty' | 'tickAll'>;
}) => (
  <QvTouchableOpacity
    accessibilityRole="checkbox"
    accessibilityState={{ checked: isAll }}
    disabled={isEmpty}
    onPress={tickAll}
    style={styles.all}
  >
    <Icon name={isAll ? 'check-circle' : 'circle-thin'} size={18} color={isAll ? Colors.themeRed : Colors.text_lv3} />
    <Text style={styles.text}>{I18n.t.checklist_select_all}</Text>
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  all: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 44 },
  text: { ...texts.text, color: Colors.text_lv3 },
});
