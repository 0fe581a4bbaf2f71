import type { ReactNode } from 'react';
import { Image, type ImageProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { type PictureName, picture } from '#/images/picture';

/** Content on a ground that one of the app's pictures covers. */
export const OnPicture = ({
  name,
  resizeMode,
  style,
  children,
}: {
  name: PictureName;
  resizeMode?: ImageProps['resizeMode'];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) => (
  <View style={style}>
    <Image source={picture(name)} resizeMode={resizeMode} style={styles.ground} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  // On phones '100%' would leave out the padding around the content.
  ground: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
});
