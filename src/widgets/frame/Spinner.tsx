import { ActivityIndicator, type ActivityIndicatorProps, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';

interface Props extends ActivityIndicatorProps {
  /** Makes it stand out from a page that it covers. */
  plate?: boolean;
  text?: string;
}

/** Something runs: in the middle of the room that there is. */
export const Spinner = ({ plate, text, color = plate ? '#fff' : Colors.spinner, style, ...rest }: Props) => (
  <View style={[styles.room, style]}>
    <View style={plate && styles.plate}>
      <ActivityIndicator {...rest} color={color} />
      {text && <Text style={[styles.text, { color }]}>{text}</Text>}
    </View>
  </View>
);

const styles = StyleSheet.create({
  room: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 15 },
  plate: {
    minWidth: 80,
    minHeight: 80,
    padding: 15,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  text: { marginTop: 8, fontSize: 14, textAlign: 'center' },
});
