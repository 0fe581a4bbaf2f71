import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FilterLists, MARGIN_BOTTOM_TO_SCREEN } from './FilterLists';
import type { OptionGroupClass, SingleOptionClass } from './options';
import { type Panel, PanelBar } from './PanelBar';

/** A bar with a cell for each group, which shows the group's choice and opens its options under the bar. */
export const FilterMenu = observer(
  ({
    options,
    onSelectedChanged,
    onOpen,
    defaultOptionsTitle = [],
    titleFor,
    ticked,
    folder,
    style,
  }: {
    options: OptionGroupClass[];
    /** The chosen option, and the place of its cell in the bar. */
    onSelectedChanged: (option: SingleOptionClass, place: number) => void;
    onOpen?: (group: OptionGroupClass) => void;
    /** What the cells show until each is first opened, and while nothing is chosen: a text for each of them. */
    defaultOptionsTitle?: string[];
    /** What a cell shows, in place of all this. */
    titleFor?: (choice: SingleOptionClass | undefined, place: number) => string;
    /** As in `FilterLists`. */
    ticked?: boolean;
    /** What opens under one more cell. */
    folder?: { title: string; render: (close: () => void) => ReactNode };
    style?: StyleProp<ViewStyle>;
  }) => {
    const [opened, setOpened] = useState<number[]>([]);
    const groups = options.filter(group => !group.hidden);

    function titleOf({ lastSelectedOption: choice }: OptionGroupClass, place: number) {
      if (titleFor) return titleFor(choice, place);
      const usesDefaults = defaultOptionsTitle.length === groups.length && !opened.includes(place);
      return (!usesDefaults && choice?.title) || (defaultOptionsTitle[place] ?? '');
    }

    const panels: Panel[] = groups.map((group, place) => ({
      title: titleOf(group, place),
      render: (close, room) => (
        <FilterLists
          group={group}
          ticked={ticked}
          maximumHeight={room - MARGIN_BOTTOM_TO_SCREEN}
          onSelected={option => {
            close();
            onSelectedChanged(option, place);
          }}
        />
      ),
    }));
    if (folder) {
      const render: Panel['render'] = (close, room) => (
        <View style={[styles.folder, { maxHeight: room - 95 }]}>{folder.render(close)}</View>
      );
      panels.push({ title: folder.title, render });
    }
    return (
      <PanelBar
        panels={panels}
        mark="caret"
        style={style}
        onOpen={place => {
          setOpened([...opened, place]);
          if (groups[place]) onOpen?.(groups[place]);
        }}
      />
    );
  },
);

const styles = StyleSheet.create({
  folder: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12, backgroundColor: '#fff' },
});
