/*
 * Lets the user narrow a list by several filters in a drawer. The button mounts the drawer only
 * while it is open; the drawer gathers marks in its own state and writes them to the shared
 * filters on apply or reset, after which the owner's reload runs.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useLoad } from '#/core/useLoad';
import type { FilterChoice, ProgramFilters } from '#/data/configuration/ProgramFilters';
import { I18n, type MessageKey } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { Loaded } from '#/widgets/frame/Loaded';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ChoiceForm, Drawer, drawerChip } from '#/widgets/pickers/ChoiceForm';

/**
 * The order here is the order of the groups in the form. Each key indexes the options, the marks
 * and the stored choice alike.
 */
const groups: [keyof FilterChoice, MessageKey][] = [
  ['fos', 'field_of_study'],
  ['regions', 'regions'],
  ['degree', 'degree'],
  ['type', 'type'],
];

interface Props {
  filters: ProgramFilters;
  reload: () => void;
}

/** Stands over a list and opens its filters. */
export function FilterButton(props: Props) {
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.bar}>
      <QvTouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={I18n.t.opportunity_v2_filter}
        hitSlop={14}
        onPress={() => setOpen(true)}
      >
        <Image source={picture('home_filters_icon')} style={styles.icon} />
      </QvTouchableOpacity>
      {isOpen && <FilterDrawer {...props} close={() => setOpen(false)} />}
    </View>
  );
}

/** Filters at the right edge of the screen. What the user marks counts once it is applied. */
const FilterDrawer = observer(({ filters, reload, close }: Props & { close: () => void }) => {
  // The form waits for this load, because the options it draws are read from `filters` afterwards.
  const options = useLoad(filters.load);
  // Starts from the stored choice on each opening, as the drawer is mounted anew. Closing without
  // applying therefore discards the marks.
  const [marked, mark] = useState(filters.choice);
  const apply = (choice: FilterChoice) => {
    // The choice must be stored before the reload, or the list could be asked for with the old
    // filters. Reset takes the same path with an empty choice.
    filters.choose(choice);
    close();
    reload();
  };
  return (
    <Drawer onClose={close}>
      <Loaded from={options}>
        {() => (
          <ChoiceForm
            title={I18n.t.opportunity_v2_filter}
            chipWidth={drawerChip}
            choices={groups.map(([filter, title]) => ({
              title: I18n.t[title],
              options: filters.options[filter],
              selected: marked[filter] ?? filters.chosen(filter),
              // Replaces the mark of one group and keeps the others. A group without a mark shows
              // what `filters.chosen` gives.
              onSelect: option => mark({ ...marked, [filter]: option }),
            }))}
            onReset={() => apply({})}
            onApply={() => apply(marked)}
          />
        )}
      </Loaded>
    </Drawer>
  );
});

const styles = StyleSheet.create({
  bar: { alignItems: 'flex-end', paddingVertical: 8, paddingHorizontal: 12 },
  icon: { width: 16, height: 16 },
});
