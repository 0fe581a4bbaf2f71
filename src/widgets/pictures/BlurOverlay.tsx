import { BlurView } from '@sbaiahmed1/react-native-blur';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { isIOS } from '#/core/platform';
import { OnPicture } from './OnPicture';

/** Makes what lies under it unreadable. */
export const BlurOverlay = ({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) =>
  isIOS ? (
    // In percent: a few leave text readable.
    <BlurView blurType="xlight" blurAmount={60} style={style}>
      {children}
    </BlurView>
  ) : (
    <OnPicture name="tutorial_blurry" resizeMode="stretch" style={style}>
      {children}
    </OnPicture>
  );
