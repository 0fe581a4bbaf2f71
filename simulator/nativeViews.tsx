/*
 * Draws gradient views for the browser, looked up by name in a table; a name that is not in it
 * gives undefined.
 */
import type { ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';

interface Gradient {
  colors: number[];
  startPoint?: [number, number];
  endPoint?: [number, number];
  borderRadii?: number[];
  style?: ViewStyle;
  children?: ReactNode;
}

/**
 * Alpha sits in the top byte, so it needs the unsigned shift: -1 gives 255 255 255 / 1, where >>
 * would give a negative alpha.
 */
const css = (argb: number) => `rgb(${(argb >> 16) & 255} ${(argb >> 8) & 255} ${argb & 255} / ${(argb >>> 24) / 255})`;

/** The views that the app's shell draws. */
const views: Record<string, (props: Gradient) => ReactNode> = {
  GradientView({ colors, startPoint = [0.5, 0], endPoint = [0.5, 1], borderRadii = [], style, children }) {
    const [across, down] = [endPoint[0] - startPoint[0], endPoint[1] - startPoint[1]];
    // CSS angles start upwards and turn clockwise, while y grows downwards, hence the negated
    // down: the default points give atan2(0, -1), which is π, top to bottom.
    const backgroundImage = `linear-gradient(${Math.atan2(across, -down)}rad, ${colors.map(css)})`;
    const [borderTopLeftRadius, borderTopRightRadius, borderBottomRightRadius, borderBottomLeftRadius] = borderRadii;
    const corners = { borderTopLeftRadius, borderTopRightRadius, borderBottomRightRadius, borderBottomLeftRadius };
    return <View style={[{ backgroundImage, ...corners } as object, style]}>{children}</View>;
  },
};

export const requireNativeComponent = (name: string) => views[name];
