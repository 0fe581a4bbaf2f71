import { FontAwesome as Icon } from '@react-native-vector-icons/fontawesome';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewProps } from 'react-native';
import { Colors } from '#/core/colors';
import { testLabel } from '#/core/platform';
import { QvTouchableOpacity } from './touchables';

interface ItemProps extends ViewProps {
  titleContent?: { iconName?: ComponentProps<typeof Icon>['name']; iconSize?: number; title?: string };
  /** Drawn in place of the icon or the title. */
  titleELement?: ReactNode;
  handler?: () => void;
  tintColor?: string;
  enable?: boolean;
}

/** A button in the navigation bar. An icon shows its tint only when `enable` is given as true. */
export function Item({ titleContent, titleELement, handler, tintColor = 'white', enable, style, ...rest }: ItemProps) {
  const { iconName, iconSize = 16, title } = titleContent ?? {};
  return (
    <QvTouchableOpacity disabled={!handler || enable === false} onPress={handler}>
      <View {...rest} style={[style, styles.row]}>
        {titleELement ??
          (iconName ? (
            <Icon name={iconName} size={iconSize} color={enable ? tintColor : Colors.disabledGray} />
          ) : (
            <Text style={{ fontSize: 17, color: tintColor, opacity: enable === false ? 0.3 : 1 }}>{title}</Text>
          ))}
      </View>
    </QvTouchableOpacity>
  );
}

export const LeftItem = ({ style, ...rest }: ItemProps) => <Item {...rest} style={[style, { marginLeft: 10 }]} />;
export const RightItem = ({ style, ...rest }: ItemProps) => <Item {...rest} style={[style, { marginRight: 10 }]} />;

export function BackItem({
  handler,
  tintColor = 'white',
  enable,
}: Pick<ItemProps, 'handler' | 'tintColor' | 'enable'>) {
  return (
    <QvTouchableOpacity
      {...testLabel('test_left_nav_button')}
      disabled={!handler || enable === false}
      onPress={handler}
    >
      <View style={styles.row}>
        <Icon name="angle-left" size={25} color={tintColor} />
      </View>
    </QvTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 44, marginHorizontal: 15 },
});
