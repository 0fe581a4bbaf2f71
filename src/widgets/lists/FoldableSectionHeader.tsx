import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Colors } from '#/core/colors';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

interface Props {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Stands at the left when there is no title. */
  leftContent?: ReactNode;
  /** Given both, they stand in place of the angle: the first while folded, the second while open. */
  rightContent?: ReactNode;
  rightSelectedContent?: ReactNode;
  iconColor?: string;
  /** How the section starts. It follows later values only once `infoCorrectName` is another than at first. */
  isFolded?: boolean;
  infoCorrectName?: unknown;
  withSeparator?: boolean;
  onChangeStatus?: (folded: boolean) => void;
  /** Makes the header a link: it opens something else and folds nothing. */
  onPress?: () => void;
  /** A `togglebutton` takes every tap: a section that was just opened closes at the next one. */
  accessibilityRole?: 'button' | 'togglebutton';
  children?: ReactNode;
}

/** The header of a section that folds, or a link row with an angle to the right. */
export function FoldableSectionHeader({
  title,
  titleStyle,
  leftContent,
  rightContent,
  rightSelectedContent,
  iconColor = Colors.text_low,
  isFolded = true,
  infoCorrectName,
  withSeparator = true,
  onChangeStatus,
  onPress,
  accessibilityRole = 'button',
  children,
}: Props) {
  const [firstName] = useState(infoCorrectName);
  const [folded, setFolded] = useState(isFolded);
  useEffect(() => {
    if (infoCorrectName !== firstName) setFolded(isFolded);
  }, [isFolded, infoCorrectName, firstName]);

  const toggle = () => {
    setFolded(!folded);
    onChangeStatus?.(!folded);
  };
  const angle = onPress ? 'angle-right' : folded ? 'angle-down' : 'angle-up';
  const right = rightContent && rightSelectedContent && (folded ? rightContent : rightSelectedContent);
  return (
    <>
      <QvTouchableWithoutFeedback onPress={onPress ?? toggle} accessibilityRole={accessibilityRole}>
        <View style={styles.row}>
          {title ? <Text style={[styles.title, titleStyle]}>{title}</Text> : leftContent}
          {right || <Icon name={angle} size={20} color={iconColor} />}
        </View>
      </QvTouchableWithoutFeedback>
      {!folded && children}
      {withSeparator && <View style={sharedStyles.separator} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { ...texts.rowTitle, flexShrink: 1 },
});
