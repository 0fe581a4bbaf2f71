/*
 * Keeps the pages of the tabs in one place, with the selected one visible, and builds the bar
 * below them from the props of the same elements. The selection belongs to whoever uses it:
 * `selected` comes in with each item, and a press merely calls `onPress`. Pages learn through
 * `IsTabShown` whether they are on show, and find a bottom inset of 0, since the bar pads itself
 * there.
 */
import { Children, isValidElement, type ReactElement, type ReactNode, useContext, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Colors } from '#/core/colors';
import { IsTabShown } from '#/core/IsTabShown';
import { BOTTOM_INSET, TABBAR_HEIGHT } from '#/core/platform';

interface ItemProps {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  selectedTitleStyle?: StyleProp<TextStyle>;
  renderIcon?: () => ReactNode;
  renderSelectedIcon?: () => ReactNode;
  renderBadge?: () => ReactNode;
  selected?: boolean;
  onPress?: () => void;
  /** The tab's content. It is first drawn when the tab is selected; then it stays and keeps its state. */
  children?: ReactNode;
}

/** The content of one tab; the container draws its button. */
export function QvTabNavigatorItem({ selected = false, children }: ItemProps) {
  // Tabs can stand inside something that is itself hidden: then even the selected one doesn't
  // count as shown.
  const isShown = useContext(IsTabShown) && selected;
  const [opened, setOpened] = useState(selected);
  // Set while drawing, so React draws again before an empty tab can be seen. Nothing sets it back,
  // which is why a tab that was left stays mounted.
  if (selected && !opened) setOpened(true);
  return (
    <View collapsable={false} style={selected ? styles.shown : styles.hidden}>
      {opened && <IsTabShown value={isShown}>{children}</IsTabShown>}
    </View>
  );
}

/** Pages over a bar of tabs at the bottom of the screen. */
export function QvTabNavigator({ children }: { children: ReactNode }) {
  const insets = useContext(SafeAreaInsetsContext);
  // `toArray` drops null and false and gives each element a key, which its button shares; the
  // filter then drops bare texts and numbers.
  const items = Children.toArray(children).filter(isValidElement) as ReactElement<ItemProps>[];
  return (
    <View style={styles.container}>
      <SafeAreaInsetsContext value={insets && { ...insets, bottom: 0 }}>{items}</SafeAreaInsetsContext>
      <View style={styles.bar} accessibilityRole="tablist">
        {items.map(({ key, props }) => (
          <Tab key={key} {...props} />
        ))}
      </View>
    </View>
  );
}

/**
 * Gets all props of its item. Without a `renderSelectedIcon` the plain icon stays when the tab is
 * selected.
 */
function Tab({
  title,
  titleStyle,
  selectedTitleStyle,
  renderIcon,
  renderSelectedIcon = renderIcon,
  renderBadge,
  selected = false,
  onPress,
}: ItemProps) {
  return (
    <TouchableOpacity
      style={styles.tab}
      activeOpacity={0.8}
      onPress={onPress}
      accessibilityRole="tab"
      accessibilityState={{ selected }}
    >
      <View>
        {selected ? renderSelectedIcon?.() : renderIcon?.()}
        <View style={styles.badge}>{renderBadge?.()}</View>
      </View>
      {title && (
        <Text
          style={[styles.title, titleStyle, selected && [styles.selectedTitle, selectedTitleStyle]]}
          numberOfLines={2}
        >
          {title}
        </Text>
      )}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, backgroundColor: '#fff' },
  shown: { flex: 1 },
  hidden: { display: 'none' },
  bar: {
    flexDirection: 'row',
    // Titles of two lines make it higher.
    minHeight: TABBAR_HEIGHT,
    paddingBottom: BOTTOM_INSET,
    backgroundColor: '#fff',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.text_low,
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 1, paddingVertical: 4 },
  badge: { position: 'absolute', top: 0, right: 0 },
  title: { fontSize: 10, lineHeight: 14, textAlign: 'center', color: Colors.text_lv3 },
  selectedTitle: { color: Colors.themeRed },
});
