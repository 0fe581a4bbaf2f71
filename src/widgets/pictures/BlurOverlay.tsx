import { BlurView } from '@sbaiahmed1/react-native-blur';
import type { ReactNode } from 'react';
import { ImageBackground, type StyleProp, type ViewStyle } from 'react-native';
import { isIOS } from '#/core/platform';
import { picture } from '#/images/picture';

/** Makes what lies under it unreadable. */
export const BlurOverlay = ({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) =>
  isIOS ? (
    // In percent: a few leave text readable.
    <BlurView blurType="xlight" blurAmount={60} style={style}>
      {children}
    </BlurView>
  ) : (
    <ImageBackground
      source={picture('tutorial_blurry')}
      resizeMode="stretch"
      style={style}
      imageStyle={{ width: '100%', height: '100%' }}
    >
      {children}
    </ImageBackground>
  );
