/*
 * Draws the white card that other prompts fill with their content. The wave picture sets the
 * card's width and lies behind the children, as it comes first and is positioned absolutely.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { picture, pictureSize } from '#/images/picture';

/**
 * Measured once at load, since the style sheet below needs the width.
 */
const wave = pictureSize('modal_wave');

/** The white card of a prompt, with waves along its lower edge. */
export const PromptCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>
    <Image source={picture('modal_wave')} style={styles.wave} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: {
    width: wave.width,
    padding: 20,
    paddingBottom: 30,
    alignItems: 'center',
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  wave: { position: 'absolute', bottom: 0, left: 0 },
});
