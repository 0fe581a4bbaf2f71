/*
 * Draws the filters above a list of opportunities and writes the user's choices into the shared
 * `OpportunityFilters`. The list's settings decide the form: a bar of menus, perhaps with a folder
 * of further filters, or a row with an online switch and a drawer. The forms differ in when a
 * choice reaches the filters: the folder holds its marks back until they are applied, the drawer
 * writes them at once. The list itself is not touched here; `onChange` tells the owner to load
 * again, and by then the filters must hold the new choice.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Analytics } from '#/core/Analytics';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { ChoiceForm, Drawer, drawerChip } from '#/widgets/pickers/ChoiceForm';
import { FilterMenu } from '#/widgets/pickers/FilterMenu';
import { Chip } from '#/widgets/pickers/OptionChips';
import type { SingleOptionClass } from '#/widgets/pickers/options';
import { type FilterType, filterTypes } from './lists';
import type { OpportunityFilters } from './OpportunityFilters';

/**
 * A type without a heading of its own goes by its name. The text is looked up at each call, not
 * once at import.
 */
const headingOf = (type: FilterType) => I18n.t[filterTypes[type].heading ?? filterTypes[type].name];

/**
 * Relies on the group's key being the filter type, which is what `OpportunityFilters` passes when
 * it builds the groups.
 */
function report({ key, privious, group }: SingleOptionClass) {
  const { event } = filterTypes[group.key as FilterType];
  // An option with an empty key is reported by the one above it: the empty entry below `science`
  // ends in `_science`. At the top level there is none above, and the name ends in the underscore.
  Analytics.sendGAIEvent('button', 'select', `opportunity_filter_${event}_${key || (privious?.key ?? '')}`);
}

interface Props {
  filters: OpportunityFilters;
  /** After each choice that counts. */
  onChange: () => void;
}

/** Three fill a row. */
const folderChip = Math.floor((screen.width - 48) / 3);

/** Here a choice counts once it is applied. */
function Folder({ types, filters, onChange }: Props & { types: FilterType[] }) {
  // The marks live in this component alone, so they are gone if it unmounts before they are
  // applied. A type that has no mark shows the choice from the filters.
  const [marked, mark] = useState<Partial<Record<FilterType, SingleOptionClass>>>({});
  return (
    <ChoiceForm<SingleOptionClass>
      chipWidth={folderChip}
      color={Colors.themeRed}
      choices={types.map(type => ({
        title: headingOf(type),
        options: filters.groups[type].options,
        selected: marked[type] ?? filters.groups[type].lastSelectedOption,
        onSelect(option) {
          // Reported when marked, so marks that are never applied are counted too.
          report(option);
          mark({ ...marked, [type]: option });
        },
      }))}
      onReset={() => {
        // Unlike a mark, a reset reaches the filters at once, but just for the types in this
        // folder; those in the bar keep their choice.
        filters.reset(types);
        onChange();
      }}
      onApply={() => {
        // An option knows its group, so the type is not needed here. Types without a mark are not
        // in `marked` and stay as they were.
        for (const option of Object.values(marked)) option.group.choose(option);
        onChange();
      }}
    />
  );
}

/** Here a choice counts from the next load on, even if the user leaves without applying it. */
const DrawerForm = observer(({ types, filters, onChange }: Props & { types: FilterType[] }) => (
  <ChoiceForm<SingleOptionClass>
    title={I18n.t.opportunity_v2_filter}
    chipWidth={drawerChip}
    choices={types.map(type => ({
      title: headingOf(type),
      options: filters.groups[type].options,
      selected: filters.groups[type].getSubSelectedOptions()[0],
      onSelect(option) {
        // The form offers the top options only. One with others below it is chosen through the
        // first of these, so that the path goes down to the last level; `selected` still finds the
        // top one, as it reads the start of the path.
        const choice = option.next[0] ?? option;
        choice.group.choose(choice);
        report(choice);
      },
    }))}
    onReset={() => {
      filters.reset(types);
      onChange();
    }}
    onApply={onChange}
  />
));

/**
 * As an observer it draws again when a choice in the filters changes, which keeps the menu titles
 * and the online chip up to date.
 */
export const FilterBar = observer(({ filters, onChange }: Props) => {
  const { groups, list } = filters;
  const { bar, folder, drawer } = list;
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      {bar.length > 0 && (
        <FilterMenu
          ticked
          options={bar.map(type => groups[type])}
          defaultOptionsTitle={bar.map(
            type => groups[type].lastSelectedOption?.title ?? I18n.t[filterTypes[type].name],
          )}
          folder={
            folder && {
              title: I18n.t.opportunity_v2_filter,
              render: close => (
                <Folder
                  types={folder}
                  filters={filters}
                  onChange={() => {
                    close();
                    onChange();
                  }}
                />
              ),
            }
          }
          onSelectedChanged={option => {
            // There is no `choose` here: the menu was given the groups themselves and must have
            // written the option before it calls, since `onChange` leads straight to a reading of
            // the filters.
            report(option);
            onChange();
          }}
        />
      )}
      {drawer && (
        <View style={styles.row}>
          <Chip
            title={I18n.t.opportunity_v2_filter_online}
            selected={filters.isOnline}
            onPress={() => {
              filters.toggleOnline();
              onChange();
            }}
          />
          <QvTouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={I18n.t.opportunity_v2_filter}
            hitSlop={14}
            onPress={() => setOpen(true)}
          >
            <Image source={picture('home_filters_icon')} />
          </QvTouchableOpacity>
        </View>
      )}
      {drawer && isOpen && (
        <Drawer onClose={() => setOpen(false)}>
          <DrawerForm
            types={drawer}
            filters={filters}
            onChange={() => {
              // Both applying and resetting end here. Closing the drawer through `onClose` skips
              // `onChange`, so what was marked stays in the filters but starts no load.
              setOpen(false);
              onChange();
            }}
          />
        </Drawer>
      )}
    </>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '#fff',
  },
});
