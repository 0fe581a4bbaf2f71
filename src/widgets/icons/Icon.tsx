/*
 * Gives the app its font glyphs: `Icon` is one family used directly, while `AwesomeIcon` looks up
 * one of two others by its `type` and hands `IconProps` on to it.
 */
import { AntDesign } from '@react-native-vector-icons/ant-design';
import { EvilIcons } from '@react-native-vector-icons/evil-icons';
import { FontAwesome } from '@react-native-vector-icons/fontawesome';
import type { ComponentProps, ComponentType } from 'react';

/** The app's everyday icons. */
export const Icon = FontAwesome;

export type IconName = ComponentProps<typeof Icon>['name'];

const families = { AntDesign, EvilIcons };

/**
 * One member per family, so a glyph name of one can't be paired with the `type` of the other.
 */
type Props = {
  [Family in keyof typeof families]: { type: Family; IconProps: ComponentProps<(typeof families)[Family]> };
}[keyof typeof families];

/** A glyph of another family. */
export function AwesomeIcon({ type, IconProps }: Props) {
  const Glyph = families[type] as ComponentType<typeof IconProps>;
  return <Glyph {...IconProps} />;
}
