/*
 * Hands colours and points to the native gradient on iOS and falls back to a plain `View`
 * elsewhere. The choice is made once, when the module loads.
 */
import type { ReactNode } from 'react';
import {
  type LayoutRectangle,
  NativeModules,
  processColor,
  requireNativeComponent,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { isIOS } from '#/core/platform';

type Point = [x: number, y: number];

interface Props {
  colors: string[];
  /** Fractions of the view's width and height. */
  startPoint?: Point;
  endPoint?: Point;
  borderRadii?: [number, number, number, number];
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * Colours go over as the numbers that `processColor` makes of the strings.
 */
interface NativeProps extends Omit<Props, 'colors'> {
  colors: unknown[];
  onLayout: (event: { nativeEvent: { layout: LayoutRectangle; target: number } }) => void;
}

/** Android's shell has no such view. */
const Gradient = isIOS ? requireNativeComponent<NativeProps>('GradientView') : undefined;

/** A ground that runs from colour to colour; on Android it has the last one. */
export function GradientView({ colors, style, children, ...gradient }: Props) {
  if (!Gradient) {
    // The radii run clockwise from the top left. Without any, all four are undefined and set
    // nothing.
    const [borderTopLeftRadius, borderTopRightRadius, borderBottomRightRadius, borderBottomLeftRadius] =
      gradient.borderRadii ?? [];
    const corners = { borderTopLeftRadius, borderTopRightRadius, borderBottomRightRadius, borderBottomLeftRadius };
    // Order matters: the caller's style may override the corners, but its background gives way to
    // the last colour.
    return <View style={[corners, style, { backgroundColor: colors.at(-1) }]}>{children}</View>;
  }
  // Each layout is passed on with the view's native tag, by which the manager can tell which
  // gradient it concerns.
  return (
    <Gradient
      {...gradient}
      colors={colors.map(color => processColor(color))}
      style={style}
      onLayout={({ nativeEvent }) =>
        NativeModules.GradientViewManager.layoutComplete(nativeEvent.target, nativeEvent.layout)
      }
    >
      {children}
    </Gradient>
  );
}
