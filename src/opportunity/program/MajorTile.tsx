/*
 * Draws a round icon with a name of at most three lines below it, and a press navigates to the
 * field_of_study route with the key of the major. The caller fixes the icon's size and may pass a
 * style, which is laid after the tile's own and so wins where both set the same property.
 */
import { Image, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import type { Program } from '#/data/content/program/Program';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { imageSource } from '#/widgets/pictures/imageSource';

interface Props {
  major: Program['relatedFos'][number];
  /** Of the icon. */
  size: number;
  /**
   * Goes unchanged into the route's parameters, and is undefined there when the caller leaves it
   * out.
   */
  defaultTab?: 'opportunity';
  style?: StyleProp<ViewStyle>;
}

/** A field of study that a programme is about. */
export const MajorTile = ({ major: { key: fosKey, name, iconUrl }, size, defaultTab, style }: Props) => (
  <QvTouchableOpacity
    accessibilityRole="link"
    onPress={() => NavigationService.navigate({ routeName: 'field_of_study', params: { fosKey, defaultTab } })}
    style={[styles.tile, style]}
  >
    <Image source={imageSource(iconUrl)} style={{ width: size, height: size, borderRadius: size / 2 }} />
    <Text numberOfLines={3} style={styles.name}>
      {name}
    </Text>
  </QvTouchableOpacity>
);

/**
 * The name's own colour follows the spread of the note style, so it replaces one that the note may
 * bring.
 */
const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: 6 },
  name: { ...texts.note, textAlign: 'center', color: Colors.text_lv1 },
});
