/*
 * Puts a heading above a strip of slides and hands the slides and the press handler through
 * unchanged; the prop types are taken from the strip, so they cannot drift apart from it.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SlideStrip } from '#/cards/SlideStrip';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { texts } from '#/widgets/frame/sharedStyles';

/** What others are looking at just now. */
export const HomeHotSpot = (strip: Pick<ComponentProps<typeof SlideStrip>, 'slides' | 'onPress'>) => (
  <View style={styles.block}>
    <Text style={styles.heading}>{I18n.t.home_everyone_watching}</Text>
    <SlideStrip {...strip} />
  </View>
);

const styles = StyleSheet.create({
  block: { gap: 10, paddingVertical: 8, backgroundColor: Colors.ground },
  heading: { ...texts.sectionTitle, marginHorizontal: 12 },
});
