/*
 * Imitates the blur with a CSS backdrop filter and a translucent white; the caller's style wins.
 */
import type { BlurViewProps } from '@sbaiahmed1/react-native-blur';
import { View, type ViewStyle } from 'react-native';

const blur = { backdropFilter: 'blur(5px)', backgroundColor: 'rgba(255, 255, 255, 0.6)' } as ViewStyle;

export const BlurView = ({ style, children }: BlurViewProps) => <View style={[blur, style]}>{children}</View>;
