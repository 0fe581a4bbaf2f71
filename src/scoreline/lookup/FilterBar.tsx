/*
 * Builds the row of filter cells above the score lines, with a different set for each tab. A table
 * maps the tab to its cells, and a cell names the panel it opens and how its title follows from
 * the chosen filters. A finished panel hands its values to the store, and as an observer the bar
 * then redraws with the new titles.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { PanelBar } from '#/widgets/pickers/PanelBar';
import {
  BatchField,
  CandidateForm,
  type FieldProps,
  FieldsForm,
  type PanelProps,
  ScoresField,
  YearField,
} from './forms';
import { MajorPanel, PlacePicker } from './pickers';
import type { Filters, ScorelineStore, TabKey } from './ScorelineStore';

interface Cell {
  name: string;
  /** What the user has chosen, shown in place of the name. */
  choice?: (chosen: Filters['chosen']) => string | undefined;
  /** Whether something is chosen that the cell doesn't name. */
  isUsed?: (chosen: Filters['chosen']) => unknown;
  /**
   * Gets the store, the tab's filters and `onDone`, which it calls with the choice.
   */
  Panel: ComponentType<PanelProps>;
}

const place: Cell = { name: '省份／院校', choice: ({ place }) => place, Panel: PlacePicker };
const more: Cell = {
  name: '筛选',
  // A year counts as soon as it is defined, whereas an empty batch or a bound of 0 counts as not
  // chosen.
  isUsed: ({ year, batch, lowest, highest }) => year !== undefined || batch || lowest || highest,
  Panel: props => <FieldsForm {...props} fields={[BatchField, YearField, ScoresField]} />,
};

/**
 * Defined once outside any render, because React takes a new function for a new component and
 * would mount the field afresh, losing its state.
 */
const OnlyBatch = (props: FieldProps) => <BatchField {...props} title="批次选择" />;
/** What a score is worth differs by year. */
const OneYear = (props: FieldProps) => <YearField {...props} needed />;

const cells: Record<TabKey, Cell[]> = {
  batch: [
    { name: '批次', choice: ({ batch }) => batch, Panel: props => <FieldsForm {...props} fields={[OnlyBatch]} /> },
  ],
  school: [place, more],
  major: [{ name: '专业', choice: ({ major }) => major?.title, Panel: MajorPanel }, place, more],
  tftw: [
    { name: '分数／位次', Panel: CandidateForm },
    { name: '筛选', Panel: props => <FieldsForm {...props} fields={[OneYear]} /> },
  ],
};

/** What a cell opens counts once it is finished; leaving it changes nothing. */
export const FilterBar = observer(({ store, tab }: { store: ScorelineStore; tab: TabKey }) => {
  const filters = store.filters[tab];
  return (
    <PanelBar
      keepsMark
      titleStyle={styles.title}
      onOpen={() => {
        // Opening a panel is the chance to repeat a failed load of what it offers; a load in any
        // other state is left alone.
        if (store.offered.result.status === 'error') store.offered.refresh();
      }}
      panels={cells[tab].map(({ name, choice, isUsed, Panel }) => {
        // With a major chosen, its title replaces "专业" and marks the cell as used. Without a title
        // the name stays, and `isUsed` alone decides the mark.
        const title = choice?.(filters.chosen);
        return {
          title: title || name,
          isUsed: Boolean(title || isUsed?.(filters.chosen)),
          render: close => (
            <Panel
              store={store}
              filters={filters}
              onDone={chosen => {
                close();
                store.choose(tab, chosen);
              }}
            />
          ),
        };
      })}
    />
  );
});

const styles = StyleSheet.create({ title: { maxWidth: 90 } });
