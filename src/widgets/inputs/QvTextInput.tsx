import type { ComponentProps } from 'react';
import { StyleSheet, TextInput } from 'react-native';

/** The app's text field: alike on both platforms, whatever theme the phone has. */
export const QvTextInput = ({ style, ...rest }: ComponentProps<typeof TextInput>) => (
  <TextInput underlineColorAndroid="transparent" placeholderTextColor="#999" {...rest} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  text: { padding: 0, color: '#333' },
});
