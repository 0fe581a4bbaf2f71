/*
 * Draws a single line of text in a bordered box; other view props go to the box, and the caller's
 * styles come last, so they win.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  text?: string | null;
  textStyle?: StyleProp<TextStyle>;
}

/** An outlined chip for a short fact. */
export const TagLabel = ({ text, textStyle, style, ...rest }: Props) => (
  <View {...rest} style={[styles.chip, style]}>
    <Text style={[styles.text, textStyle]} numberOfLines={1}>
      {text}
    </Text>
  </View>
);

/**
 * Colours both border and text: `textStyle` alone changes just the text.
 */
const color = '#00ADF0';

const styles = StyleSheet.create({
  chip: {
    borderWidth: 1,
    borderColor: color,
    borderRadius: 3,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    marginRight: 10,
  },
  text: { fontSize: 14, lineHeight: 20, color, textAlign: 'center' },
});
