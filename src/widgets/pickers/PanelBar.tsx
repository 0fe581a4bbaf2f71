import { Fragment, type ReactNode, useRef, useState } from 'react';
import {
  type HostInstance,
  type LayoutRectangle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { DropdownPanel } from './DropdownPanel';

export interface Panel {
  title: string;
  /** Something is chosen here: the title is red. */
  isUsed?: boolean;
  /** What opens under the bar, and how high it may be. */
  render: (close: () => void, room: number) => ReactNode;
}

interface Props {
  panels: Panel[];
  onOpen?: (place: number) => void;
  mark?: keyof typeof marks;
  /** After Android's back key the mark still points up. */
  keepsMark?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** The glyphs that point up and down, with their colours. */
const marks = { angle: Colors.text_lv2, caret: Colors.text_lv1 };

/** What a title needs beside itself: the mark, and some air. */
const BESIDE = 30;

/**
 * A bar with a cell for each panel, which opens under it. A touch outside closes the panel; one on another cell goes on to
 * that one's. The cells are equally wide while every title fits, else the titles decide.
 */
export function PanelBar({ panels, onOpen, mark = 'angle', keepsMark = false, style, titleStyle }: Props) {
  const bar = useRef<HostInstance>(null);
  const cells = useRef<LayoutRectangle[]>([]).current;
  const [open, setOpen] = useState<number>();
  const [raised, setRaised] = useState<number[]>([]);
  /** Titles that don't fit into equal cells. */
  const [crowded, setCrowded] = useState<string>();
  const titles = panels.map(({ title }) => title).join('\n');
  const isCrowded = titles === crowded;

  function show(place: number) {
    setOpen(place);
    setRaised(before => [...before, place]);
    onOpen?.(place);
  }
  function close() {
    setOpen(undefined);
    setRaised([]);
  }
  function goOn(along: number) {
    const shown = cells.slice(0, panels.length);
    const length = shown.reduce((sum, { width }) => sum + width, 0);
    const place = shown.findLastIndex(({ x }) => x <= along * length);
    if (place >= 0 && place !== open) show(place);
  }

  const panel = panels[open ?? -1];
  return (
    <View ref={bar} style={[styles.bar, style]}>
      {panels.map(({ title, isUsed }, place) => (
        <QvTouchableOpacity
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
          key={place}
          accessibilityRole="button"
          accessibilityState={{ expanded: place === open }}
          // A single word can't go on in a second line: the others give way.
          style={[styles.cell, isCrowded ? { flexShrink: /^\w+$/.test(title) ? 1 : 9999 } : { flexBasis: 0 }]}
          onLayout={({ nativeEvent }) => {
            cells[place] = nativeEvent.layout;
          }}
          onPress={() => show(place)}
        >
          <Text
            // A new one tells its width again.
            key={titles}
            numberOfLines={isCrowded ? 2 : 1}
            style={[styles.title, isUsed && { color: Colors.themeRed }, titleStyle]}
            onLayout={({ nativeEvent }) => {
              if (nativeEvent.layout.width + BESIDE > screen.width / panels.length) setCrowded(titles);
            }}
          >
            {title}
          </Text>
          <Icon name={`${mark}-${raised.includes(place) ? 'up' : 'down'}`} size={14} color={marks[mark]} />
        </QvTouchableOpacity>
      ))}
      {panel && (
        <DropdownPanel
          bar={bar}
          onClose={close}
          onBack={keepsMark ? () => setOpen(undefined) : close}
          onTouchBar={goOn}
        >
          {room => <Fragment key={open}>{panel.render(close, room)}</Fragment>}
        </DropdownPanel>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    minHeight: 40,
    borderBottomWidth: 1,
    borderColor: Colors.separatorGray,
    backgroundColor: '#fff',
  },
  cell: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 3,
    paddingHorizontal: 1,
    paddingVertical: 2,
  },
  title: { flexShrink: 1, fontSize: 14, lineHeight: 17, textAlign: 'center', color: Colors.text_lv2 },
});
