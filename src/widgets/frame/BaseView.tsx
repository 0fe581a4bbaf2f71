import type { ReactNode } from 'react';
import { StatusBar, type StyleProp, type ViewStyle } from 'react-native';
import { NavigationView } from './NavigationView';

const options = { headerVisible: false, forceInset: { top: 'always' } } as const;

/** The frame of pages that bring their own bar, such as searches. */
export const BaseView = ({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) => (
  <NavigationView options={options} style={style}>
    <StatusBar barStyle="dark-content" />
    {children}
  </NavigationView>
);
