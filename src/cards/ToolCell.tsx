/*
 * Draws a tool as a button with a picture and a centred name, and leaves the press to its caller.
 * The dot and the mark are placed absolutely inside the view that wraps the picture, so they
 * follow the picture and not the wider cell.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import type { Tool } from '#/data/configuration/tools';
import { localized } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  /**
   * Just the two fields that are drawn, so an entry that isn't a full tool fits as well.
   */
  tool: Pick<Tool, 'icon' | 'name'>;
  onPress: () => void;
  /** Of its name. */
  lines?: number;
  /** A red dot. */
  hasNews?: boolean;
  /** Stands at the picture's corner. */
  mark?: PictureName;
  /**
   * Applied after the cell's own style, so it can override it.
   */
  style?: StyleProp<ViewStyle>;
}

/** A tool in a grid: its name under its picture. */
export const ToolCell = ({ tool: { icon, name }, onPress, lines = 1, hasNews, mark, style }: Props) => (
  <QvTouchableOpacity accessibilityRole="button" onPress={onPress} style={[styles.cell, style]}>
    <View>
      <Image source={picture(icon)} style={styles.icon} />
      {hasNews && <View accessibilityLabel={localized({ cn: '未读', en: 'Unread' })} style={styles.dot} />}
      {mark && <Image source={picture(mark)} style={styles.mark} />}
    </View>
    <Text numberOfLines={lines} style={styles.name}>
      {name}
    </Text>
  </QvTouchableOpacity>
);

/**
 * Half of the 10 wide dot hangs over, which centres it on the picture's upper right corner. The
 * mark starts 8 above the picture; the padding of 12 leaves room for both.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', gap: 6, paddingTop: 12, paddingHorizontal: 4 },
  icon: { width: 30, height: 30, resizeMode: 'contain' },
  dot: { position: 'absolute', top: -5, right: -5, width: 10, height: 10, borderRadius: 5, backgroundColor: '#ff3b30' },
  mark: { position: 'absolute', top: -8, left: 20 },
  name: { ...texts.note, textAlign: 'center', color: Colors.text_lv1 },
});
