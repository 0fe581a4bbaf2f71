import { useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

/** A row of text tabs without pages: the screen shows what belongs to the selected one. */
export function TextTabBar({
  tabLabels,
  defaultSelectedIndex = 0,
  onSelectedChanged,
  style,
}: {
  tabLabels: string[];
  /** A later change is followed, except one to 0. */
  defaultSelectedIndex?: number;
  onSelectedChanged: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}) {
  const [selected, setSelected] = useState(defaultSelectedIndex);
  const [given, setGiven] = useState(defaultSelectedIndex);
  if (given !== defaultSelectedIndex) {
    setGiven(defaultSelectedIndex);
    if (defaultSelectedIndex !== 0) setSelected(defaultSelectedIndex);
  }

  function select(index: number) {
    if (index === selected) return;
    setSelected(index);
    onSelectedChanged(index);
  }

  return (
    <View style={[styles.bar, style]}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.tabs}>
        {tabLabels.map((label, index) => (
          <QvTouchableWithoutFeedback
            key={label}
            accessibilityRole="tab"
            accessibilityState={{ selected: index === selected }}
            onPress={() => select(index)}
          >
            <View style={styles.tab}>
              <Text style={[styles.label, index === selected && { color: Colors.themeRed }]}>{label}</Text>
              <View style={[styles.line, index === selected && { backgroundColor: Colors.themeRed }]} />
            </View>
          </QvTouchableWithoutFeedback>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: 55, backgroundColor: '#fff' },
  tabs: { paddingLeft: 5 },
  tab: { paddingHorizontal: 10, justifyContent: 'center' },
  label: { ...texts.text, fontWeight: 'bold', textAlign: 'center' },
  line: { position: 'absolute', left: 10, right: 10, bottom: 0, height: 4, backgroundColor: '#fff' },
});
