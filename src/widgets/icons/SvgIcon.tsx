/*
 * Draws an icon of a single path from the app's table and, when there is something to press, wraps
 * it in the throttled touchable. Size and colour fall back to those of the icon itself.
 */
import type { ComponentRef, Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { Path, Svg } from 'react-native-svg';
import { type IconPath, paths } from '#/images/paths';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

export const SVG_ICONS = paths.svg_icons;

interface Props extends Pick<ViewProps, 'style' | 'onLayout'> {
  icon: IconPath;
  size?: { width: number; height: number };
  color?: string;
  onPress?: () => void;
  /** What a press does, for screen readers. */
  label?: string;
  ref?: Ref<ComponentRef<typeof View>>;
}

/** An icon of the app's own drawings; `ref` is what screens measure. */
export function SvgIcon({ icon, size = icon, color = icon.tint, onPress, label, ...container }: Props) {
  // `ref` isn't taken out of the props, so it reaches this View within `container`, whether or not
  // a touchable is around it.
  const drawing = (
    <View {...container}>
      <Svg width={size.width} height={size.height} viewBox={icon.viewBox}>
        <Path d={icon.d} fill={color} />
      </Svg>
    </View>
  );
  if (!onPress) return drawing;
  return (
    <QvTouchableOpacity accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
      {drawing}
    </QvTouchableOpacity>
  );
}
