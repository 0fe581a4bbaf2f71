import type { ReactNode } from 'react';
import { type ColorValue, StyleSheet, Text } from 'react-native';
import type { Destination } from '#/app/routes';
import { Colors } from '#/core/colors';
import { NavigationService } from '#/core/navigation';
import { testLabel } from '#/core/platform';
import { I18n } from '#/i18n/I18n';
import { Icon, type IconName } from '#/widgets/icons/Icon';
import { texts } from './sharedStyles';
import { QvTouchableOpacity } from './touchables';

interface ItemProps {
  /** A text, or an icon with what it means for those who can't see it. */
  titleContent: { title: string } | { iconName: IconName; iconSize?: number; label: string };
  /** Drawn in place of the icon or the title. */
  titleELement?: ReactNode;
  /** Without it the item can't be pressed. */
  handler?: () => void;
  tintColor?: ColorValue;
  /** Only false greys the item and takes its presses. */
  enable?: boolean;
}

/** A button in the navigation bar. */
export function Item({ titleContent, titleELement, handler, tintColor = Colors.text_lv1, enable = true }: ItemProps) {
  const color = enable ? tintColor : Colors.text_lv3;
  const isText = 'title' in titleContent;
  return (
    <QvTouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={isText ? titleContent.title : titleContent.label}
      disabled={!handler || !enable}
      onPress={handler}
      style={styles.item}
    >
      {titleELement ??
        (isText ? (
          <Text style={[styles.title, { color }]} numberOfLines={1}>
            {titleContent.title}
          </Text>
        ) : (
          <Icon name={titleContent.iconName} size={titleContent.iconSize ?? 16} color={color} />
        ))}
    </QvTouchableOpacity>
  );
}

export { Item as LeftItem, Item as RightItem };

/** Opens a search; `label` tells for what. */
export const SearchItem = ({ label, to }: { label: string; to: Destination }) => (
  <Item titleContent={{ iconName: 'search', label }} handler={() => NavigationService.navigate(to)} />
);

/** Leads back to the screen before, unless it is told otherwise. */
export const BackItem = ({
  handler = () => NavigationService.goBack(),
  tintColor = Colors.text_lv1,
}: Pick<ItemProps, 'handler' | 'tintColor'>) => (
  <QvTouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={I18n.t.back}
    {...testLabel('test_left_nav_button')}
    onPress={handler}
    style={styles.item}
  >
    <Icon name="angle-left" size={25} color={tintColor} />
  </QvTouchableOpacity>
);

const styles = StyleSheet.create({
  /** What a user sees of it ends as far from the edge as the rows of a page do. */
  item: { minWidth: 44, height: 44, paddingHorizontal: 15, justifyContent: 'center' },
  title: texts.rowTitle,
});
