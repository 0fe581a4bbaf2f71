/*
 * Keeps the selected index itself and hands it to `TabBar`, with a look of its own. Presses and
 * later defaults both change that index, but only presses are reported.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { TabBar } from './TabBar';

/** A row of text tabs without pages: the screen shows what belongs to the selected one. */
export function TextTabBar({
  tabLabels,
  defaultSelectedIndex = 0,
  onSelectedChanged,
}: {
  tabLabels: string[];
  /** A later change is followed, except one to 0. */
  defaultSelectedIndex?: number;
  onSelectedChanged: (index: number) => void;
}) {
  const [selected, setSelected] = useState(defaultSelectedIndex);
  const [given, setGiven] = useState(defaultSelectedIndex);
  // Setting state while rendering makes React render again before anything is shown. `given` must
  // take every new value, 0 too, or this would repeat without end. From 0 to 2 selects 2; back to
  // 0 keeps 2.
  if (given !== defaultSelectedIndex) {
    setGiven(defaultSelectedIndex);
    if (defaultSelectedIndex !== 0) setSelected(defaultSelectedIndex);
  }

  function select(index: number) {
    if (index === selected) return;
    setSelected(index);
    onSelectedChanged(index);
  }

  // The label is also the key, so two equal labels would share one layout.
  const tabs = tabLabels.map(label => ({ key: label, title: label }));
  return <TabBar tabs={tabs} selected={selected} onPress={select} styles={styles} />;
}

const label = { ...texts.text, fontWeight: 'bold' } as const;

const styles = StyleSheet.create({
  bar: { height: 55, borderBottomWidth: 0 },
  row: { paddingLeft: 5 },
  tab: { paddingHorizontal: 10 },
  text: label,
  activeText: { ...label, color: Colors.themeRed },
  underline: { height: 4, borderRadius: 0 },
  underlinePlace: { height: 4 },
});
