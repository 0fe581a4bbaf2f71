import { Children, type ComponentProps, type ComponentRef, type ReactNode, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';
import { FoldLink } from '#/widgets/texts/FoldLink';

interface Props {
  contents: ReactNode[];
  /** How many rows show while the list is folded. */
  startIndex?: number;
  /** For the row that folds and unfolds. */
  style?: StyleProp<ViewStyle>;
  /** Called with the list's view when the user folds it, so that the screen can scroll back to its top. */
  whenFold?: (view: ComponentRef<typeof View> | null) => void;
  whenTappedFoldButton?: (folded: boolean) => void;
  /** A red link with these words in place of the grey row; `true` for the usual ones. */
  link?: true | ComponentProps<typeof FoldLink>['texts'];
}

/** The first few rows of a list, and a row that shows the rest. A list that is short at first stays open for good. */
export function FoldableList({ contents, startIndex, style, whenFold, whenTappedFoldButton, link }: Props) {
  const [foldable] = useState(startIndex !== undefined && contents.length > startIndex);
  const [folded, setFolded] = useState(foldable);
  const outer = useRef<ComponentRef<typeof View>>(null);
  const toggle = () => {
    setFolded(!folded);
    if (!folded) whenFold?.(outer.current);
    whenTappedFoldButton?.(!folded);
  };
  return (
    <View ref={outer}>
      {Children.toArray(folded ? contents.slice(0, startIndex) : contents)}
      {foldable && link && <FoldLink folded={folded} onPress={toggle} texts={link === true ? undefined : link} />}
      {foldable && !link && (
        <>
          <QvTouchableOpacity onPress={toggle} accessibilityRole="button">
            <View style={[styles.row, style]}>
              <Text style={styles.text}>{folded ? I18n.t.show_all : I18n.t.collapse}</Text>
              <Icon name={folded ? 'angle-down' : 'angle-up'} size={16} color={Colors.text_lv3} />
            </View>
          </QvTouchableOpacity>
          <View style={sharedStyles.separator} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    height: 46,
    backgroundColor: '#fff',
  },
  text: { ...texts.rowTitle, letterSpacing: 0.5, color: Colors.text_lv3 },
});
