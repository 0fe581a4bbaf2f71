import { observer } from 'mobx-react-lite';
import { type ComponentType, useRef, useState } from 'react';
import { type HostInstance, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { DropdownPanel } from '#/widgets/pickers/DropdownPanel';
import {
  BatchField,
  CandidateForm,
  type FieldProps,
  FieldsForm,
  type PanelProps,
  ScoresField,
  YearField,
} from './forms';
import { MajorPicker, PlacePicker } from './pickers';
import type { Filters, ScorelineStore, TabKey } from './ScorelineStore';

interface Cell {
  name: string;
  /** What the user has chosen, shown in place of the name. */
  choice?: (chosen: Filters['chosen']) => string | undefined;
  /** Whether something is chosen that the cell doesn't name. */
  isUsed?: (chosen: Filters['chosen']) => unknown;
  Panel: ComponentType<PanelProps>;
}

const place: Cell = { name: '省份／院校', choice: ({ place }) => place, Panel: PlacePicker };
const more: Cell = {
  name: '筛选',
  isUsed: ({ year, batch, lowest, highest }) => year || batch || lowest || highest,
  Panel: props => <FieldsForm {...props} fields={[BatchField, YearField, ScoresField]} />,
};

const OnlyBatch = (props: FieldProps) => <BatchField {...props} title="批次选择" />;

const cells: Record<TabKey, Cell[]> = {
  batch: [
    { name: '批次', choice: ({ batch }) => batch, Panel: props => <FieldsForm {...props} fields={[OnlyBatch]} /> },
  ],
  school: [place, more],
  major: [{ name: '专业', choice: ({ major }) => major?.title, Panel: MajorPicker }, place, more],
  tftw: [
    { name: '分数／位次', Panel: CandidateForm },
    { name: '筛选', Panel: props => <FieldsForm {...props} fields={[YearField]} /> },
  ],
};

/** What a cell opens counts once it is finished; leaving it changes nothing. */
export const FilterBar = observer(({ store, tab }: { store: ScorelineStore; tab: TabKey }) => {
  const bar = useRef<HostInstance>(null);
  const [open, setOpen] = useState<Cell>();
  /** Their marks point up. The back key leaves them so. */
  const [raised, setRaised] = useState<Cell[]>([]);
  const filters = store.filters[tab];
  function close() {
    setOpen(undefined);
    setRaised([]);
  }

  function press(cell: Cell) {
    if (store.offered.result.status === 'error') store.offered.refresh();
    setOpen(cell);
    setRaised([...raised, cell]);
  }
  return (
    <View ref={bar} style={styles.bar}>
      {cells[tab].map(cell => {
        const choice = cell.choice?.(filters.chosen);
        const color = choice || cell.isUsed?.(filters.chosen) ? Colors.themeRed : Colors.text_lv2;
        return (
          <QvTouchableOpacity
            key={cell.name}
            accessibilityRole="button"
            accessibilityState={{ expanded: cell === open }}
            style={styles.cell}
            onPress={() => press(cell)}
          >
            <Text numberOfLines={1} style={[styles.title, { color }]}>
              {choice || cell.name}
            </Text>
            <Icon name={raised.includes(cell) ? 'angle-up' : 'angle-down'} size={14} color={Colors.text_lv2} />
          </QvTouchableOpacity>
        );
      })}
      {open && (
        <DropdownPanel bar={bar} onClose={close} onBack={() => setOpen(undefined)}>
          {() => (
            <open.Panel
              store={store}
              filters={filters}
              onDone={chosen => {
                close();
                store.choose(tab, chosen);
              }}
            />
          )}
        </DropdownPanel>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', borderBottomWidth: 1, borderColor: Colors.separatorGray, backgroundColor: '#fff' },
  cell: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingVertical: 12,
  },
  title: { flexShrink: 1, maxWidth: 90, fontSize: 14 },
});
