import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { testLabel } from '#/core/platform';
import { type PictureName, picture } from '#/images/picture';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

interface Props {
  title: string;
  icon?: PictureName;
  /** Stands in grey before the chevron. */
  value?: string | number | null;
  onPress?: () => void;
  /** A control in place of value and chevron: the row itself then takes no presses. */
  children?: ReactNode;
  /** Off for the last row of a group. */
  separator?: boolean;
}

/** A row of a menu or a form: what it is about on the left, a value, a chevron or a control on the right. */
export function Row({ title, icon, value, onPress, children, separator = true }: Props) {
  const content = (
    <View style={[styles.row, separator && styles.separator]}>
      {icon && <Image source={picture(icon)} style={styles.icon} />}
      <Text style={styles.title}>{title}</Text>
      <View style={styles.right}>
        {children ?? (
          <>
            <Text style={styles.value} numberOfLines={1}>
              {value}
            </Text>
            <Icon name="angle-right" size={20} color={Colors.text_lv3} />
          </>
        )}
      </View>
    </View>
  );
  if (children) return content;
  return (
    <QvTouchableOpacity
      {...testLabel(title)}
      accessibilityRole="button"
      accessibilityLabel={title}
      accessibilityValue={{ text: String(value ?? '') }}
      onPress={onPress}
    >
      {content}
    </QvTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 52, marginLeft: 15, paddingRight: 15 },
  separator: { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: Colors.separatorGray },
  icon: { marginRight: 12 },
  title: { ...texts.rowTitle, flexShrink: 1 },
  right: {
    flex: 1,
    minWidth: 8,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginLeft: 12,
  },
  value: { ...texts.text, flexShrink: 1, marginRight: 10, color: Colors.text_lv3 },
});
