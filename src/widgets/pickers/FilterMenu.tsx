import { FontAwesome as Icon } from '@react-native-vector-icons/fontawesome';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import {
  type GestureResponderEvent,
  type HostInstance,
  Modal,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '#/core/colors';
import { STATUSBAR_HEIGHT } from '#/core/platform';
import { screen } from '#/core/screen';
import { I18n } from '#/i18n/I18n';
import { measureInWindow } from '#/widgets/frame/measure';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { FilterLists, MARGIN_BOTTOM_TO_SCREEN } from './FilterLists';
import { OptionGroupClass, type SingleOptionClass } from './options';

const HEIGHT = 40;

/** A bar with a cell for each group, which shows the group's choice and opens its options under the bar. */
export const FilterMenu = observer(
  ({
    options,
    onSelectedChanged,
    defaultOptionsTitle = [],
    from,
    folder,
    customStyles = {},
  }: {
    options: OptionGroupClass[];
    /** The chosen option, and the place of its cell in the bar. */
    onSelectedChanged: (option: SingleOptionClass, place: number) => void;
    /** What the cells show until each is first opened: a text for each of them, else it is not used. */
    defaultOptionsTitle?: string[];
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
    /** Where the bar ends in the window, once it is known. */
    const [bottom, setBottom] = useState<number>();
    const [opened, setOpened] = useState<number[]>([]);
    const groups = options.filter(group => !group.hidden);
    const [folderGroup] = useState(() => new OptionGroupClass([]));
    const cells = folder ? [...groups, folderGroup] : groups;
    const openGroup = cells.find(group => group.selected);
    const width = screen.width / ((from === 'institute' ? groups : options).length + (folder ? 1 : 0));

    async function open(group: OptionGroupClass, place: number) {
      openGroup?.close();
      setOpened([...opened, place]);
      const { y, height } = await measureInWindow(bar.current, false);
      setBottom(y + height);
      group.open();
    }

    /** A touch on another cell goes on to that one. */
    function leave({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) {
      openGroup!.close();
      const place = Math.floor((pageX * cells.length) / screen.width);
      const group = cells[place];
      if (pageY > bottom! - HEIGHT && pageY < bottom! && group && group !== openGroup) open(group, place);
    }

    function titleOf(group: OptionGroupClass, place: number) {
      if (folder && group === folderGroup) return folder.title;
      const usesDefaults = defaultOptionsTitle.length === groups.length && !opened.includes(place);
      const title = usesDefaults ? defaultOptionsTitle[place]! : (group.lastSelectedOption?.title ?? '');
      const ranksBySubject = from === 'institute' && place === 0 && title !== I18n.t.institute_ranking_overall;
      return ranksBySubject ? `${title}专业排名` : title;
    }

    return (
      <View ref={bar} style={[styles.bar, customStyles.baseStyle]}>
        <View style={[styles.cells, customStyles.menuContainerStyle]}>
          {cells.map((group, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
            <QvTouchableWithoutFeedback key={place} onPress={() => open(group, place)}>
              <View style={[styles.cell, { width }]}>
                <View style={[styles.choice, customStyles.menuItemWrapperStyle]}>
                  <Text numberOfLines={1} style={[styles.title, customStyles.menuItemTextStyle]}>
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
        {openGroup && bottom !== undefined && (
          <Modal transparent statusBarTranslucent={STATUSBAR_HEIGHT > 0} onRequestClose={openGroup.close}>
            <TouchableWithoutFeedback onPress={leave}>
              <View style={{ flex: 1, paddingTop: bottom }}>
                <View style={styles.dim}>
                  {folder && openGroup === folderGroup ? (
                    <View
                      style={[styles.folder, { maxHeight: screen.height - bottom - 95 }]}
                      onStartShouldSetResponder={() => true}
                    >
                      {folder.render(folderGroup.close)}
                    </View>
                  ) : (
                    <FilterLists
                      options={options}
                      maximumHeight={screen.height - bottom - MARGIN_BOTTOM_TO_SCREEN}
                      onSelected={option => onSelectedChanged(option, groups.indexOf(option.group))}
                    />
                  )}
                </View>
              </View>
            </TouchableWithoutFeedback>
          </Modal>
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
  choice: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 8, gap: 5 },
  title: { flexShrink: 1, fontSize: 14, color: Colors.paragraphGray },
  dim: { flex: 1, backgroundColor: Colors.hudBgBlack },
  folder: { borderBottomLeftRadius: 12, borderBottomRightRadius: 12, backgroundColor: '#fff' },
});
