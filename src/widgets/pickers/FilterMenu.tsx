import { FontAwesome as Icon } from '@react-native-vector-icons/fontawesome';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import {
  type HostInstance,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { I18n } from '#/i18n/I18n';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { DropdownPanel } from './DropdownPanel';
import { FilterLists, MARGIN_BOTTOM_TO_SCREEN } from './FilterLists';
import { OptionGroupClass, type SingleOptionClass } from './options';

const HEIGHT = 40;

/** In one piece where the title takes two lines. */
const BY_SUBJECT = [...'专业排名'].join('\u2060');

/** A bar with a cell for each group, which shows the group's choice and opens its options under the bar. */
export const FilterMenu = observer(
  ({
    options,
    onSelectedChanged,
    defaultOptionsTitle = [],
    titleFor,
    from,
    folder,
    customStyles = {},
  }: {
    options: OptionGroupClass[];
    /** The chosen option, and the place of its cell in the bar. */
    onSelectedChanged: (option: SingleOptionClass, place: number) => void;
    /** What the cells show until each is first opened, and while nothing is chosen: a text for each of them. */
    defaultOptionsTitle?: string[];
    /** What a cell shows, in place of all this. */
    titleFor?: (choice: SingleOptionClass | undefined, place: number) => string;
    /** In the institute list the cells share the whole width, and the first one says that it ranks by subject. */
    from?: 'institute';
    /** What opens under one more cell. */
    folder?: { title: string; render: (close: () => void) => ReactNode };
    customStyles?: {
      baseStyle?: StyleProp<ViewStyle>;
      menuContainerStyle?: StyleProp<ViewStyle>;
      menuItemTextStyle?: StyleProp<TextStyle>;
      menuItemWrapperStyle?: StyleProp<ViewStyle>;
      itemIconColor?: string;
    };
  }) => {
    const bar = useRef<HostInstance>(null);
    const [opened, setOpened] = useState<number[]>([]);
    const groups = options.filter(group => !group.hidden);
    const [folderGroup] = useState(() => new OptionGroupClass([]));
    const cells = folder ? [...groups, folderGroup] : groups;
    const openGroup = cells.find(group => group.selected);
    const width = screen.width / ((from === 'institute' ? groups : options).length + (folder ? 1 : 0));

    function open(group: OptionGroupClass, place: number) {
      openGroup?.close();
      setOpened([...opened, place]);
      group.open();
    }

    /** A touch on another cell goes on to that one. */
    function goOn(along: number) {
      const place = Math.floor(along * cells.length);
      const group = cells[place];
      if (group && group !== openGroup) open(group, place);
    }

    function titleOf(group: OptionGroupClass, place: number) {
      if (folder && group === folderGroup) return folder.title;
      if (titleFor) return titleFor(group.lastSelectedOption, place);
      const usesDefaults = defaultOptionsTitle.length === groups.length && !opened.includes(place);
      const title = (!usesDefaults && group.lastSelectedOption?.title) || (defaultOptionsTitle[place] ?? '');
      const ranksBySubject = from === 'institute' && place === 0 && title !== I18n.t.institute_ranking_overall;
      return ranksBySubject ? title + BY_SUBJECT : title;
    }

    return (
      <View ref={bar} style={[styles.bar, customStyles.baseStyle]}>
        <View style={[styles.cells, customStyles.menuContainerStyle]}>
          {cells.map((group, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
            <QvTouchableWithoutFeedback key={place} onPress={() => open(group, place)}>
              <View style={[styles.cell, { width }]}>
                <View style={[styles.choice, customStyles.menuItemWrapperStyle]}>
                  <Text numberOfLines={2} style={[styles.title, customStyles.menuItemTextStyle]}>
                    {titleOf(group, place)}
                  </Text>
                  <Icon
                    name={group === openGroup ? 'caret-up' : 'caret-down'}
                    size={14}
                    color={customStyles.itemIconColor ?? Colors.text_lv1}
                  />
                </View>
              </View>
            </QvTouchableWithoutFeedback>
          ))}
        </View>
        {openGroup && (
          <DropdownPanel bar={bar} onClose={openGroup.close} onTouchBar={goOn}>
            {room =>
              folder && openGroup === folderGroup ? (
                <View style={[styles.folder, { maxHeight: room - 95 }]}>{folder.render(folderGroup.close)}</View>
              ) : (
                <FilterLists
                  options={options}
                  maximumHeight={room - MARGIN_BOTTOM_TO_SCREEN}
                  onSelected={option => onSelectedChanged(option, groups.indexOf(option.group))}
                />
              )
            }
          </DropdownPanel>
        )}
      </View>
    );
  },
);

const styles = StyleSheet.create({
  bar: { height: HEIGHT, backgroundColor: '#fff' },
  cells: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'space-around',
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
  },
  cell: { flexShrink: 1, justifyContent: 'center' },
  choice: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4, gap: 5 },
  title: { flexShrink: 1, fontSize: 14, lineHeight: 17, textAlign: 'center', color: Colors.paragraphGray },
  folder: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12, backgroundColor: '#fff' },
});
