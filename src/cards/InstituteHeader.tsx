/*
 * Draws a row with an institute's logo, its name over its region, and whatever the caller adds at
 * the end. The institute's `kind` decides the rest: a high school gets no logo, a name cut to one
 * line and its `state`, while other kinds get the logo, a name of as many lines as it needs and
 * their `regionName`.
 */
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import type { Institute } from '#/data/content/institute/Institute';
import { texts } from '#/widgets/frame/sharedStyles';
import { imageSource } from '#/widgets/pictures/imageSource';

interface Props {
  institute: Institute;
  style?: StyleProp<ViewStyle>;
  /**
   * Comes last in the styles of both the name and the region, so a colour given here overrides
   * both.
   */
  textStyle?: StyleProp<TextStyle>;
  /** Stands behind the names. */
  children?: ReactNode;
}

/** Names the institute above a page about it. */
export const InstituteHeader = ({ institute, style, textStyle, children }: Props) => (
  <View style={[styles.row, style]}>
    {institute.kind !== 'high_school' && <Image source={imageSource(institute.logoUrl)} style={styles.logo} />}
    <View style={styles.names}>
      <Text numberOfLines={institute.kind === 'high_school' ? 1 : 0} style={[styles.name, textStyle]}>
        {institute.name}
      </Text>
      <Text style={[styles.region, textStyle]}>
        {institute.kind === 'high_school' ? institute.state : institute.regionName}
      </Text>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: 7, gap: 10, backgroundColor: '#fff' },
  logo: { width: 50, height: 50, borderRadius: 25 },
  names: { flex: 1, gap: 4 },
  name: texts.sectionTitle,
  region: { ...texts.text, color: Colors.text_lv3 },
});
