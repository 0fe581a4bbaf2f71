/*
 * Draws one school as a tappable row and leaves the action to the caller. Only the name is always
 * there; the second name and the place appear when they add something.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import type { Institute } from '#/data/content/institute/Institute';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableHighlight } from '#/widgets/frame/touchables';

/** A school in a list: its names, and where it is. */
export const SchoolRow = ({ school, onPress }: { school: Institute; onPress: () => void }) => {
  // The English name goes before the translated one, and a second name equal to the first is not
  // repeated. The later tests compare with "" because a bare empty string inside a `View` is an
  // error in React Native.
  const { name, enName, translatedName, state } = school;
  const other = enName || translatedName;
  return (
    <QvTouchableHighlight accessibilityRole="link" underlayColor={Colors.tapEffectColor} onPress={onPress}>
      <View style={styles.row}>
        <Text style={texts.sectionTitle}>{name}</Text>
        {other !== '' && other !== name && <Text style={texts.note}>{other}</Text>}
        {state !== '' && <Text style={texts.note}>{state}</Text>}
      </View>
    </QvTouchableHighlight>
  );
};

const styles = StyleSheet.create({ row: { gap: 4, paddingVertical: 12, paddingHorizontal: pageEdge } });
