import { type ComponentProps, type ComponentRef, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { FoldLink } from './FoldLink';

type Container = ComponentRef<typeof View>;

interface Props {
  content?: string | null;
  /** Lines that show while the text is folded; 3 without it. */
  unfoldedLineNumber?: number;
  folded?: boolean;
  textStyle?: StyleProp<TextStyle>;
  textColor?: string;
  /** The grey look. */
  isNew?: boolean;
  foldTexts?: ComponentProps<typeof FoldLink>['texts'];
  /** The reader folds the text again: a page may scroll back to its beginning. */
  whenFold?: (container: Container | null) => void;
}

/** A long text, folded to its first lines. */
export function ExpandableText({
  content,
  unfoldedLineNumber,
  textStyle,
  textColor,
  isNew,
  foldTexts = [isNew ? I18n.t.read_more_describe : I18n.t.read_more, I18n.t.collapse],
  whenFold,
  ...start
}: Props) {
  const container = useRef<Container>(null);
  const [lines] = useState(unfoldedLineNumber || 3);
  const [folded, setFolded] = useState(start.folded ?? true);
  const [measured, setMeasured] = useState<{ content: Props['content']; lines: number }>();
  // Nothing until the whole text has been laid out once.
  const all = measured?.content === content ? measured?.lines : undefined;
  const isLong = all !== undefined && all > lines;

  const toggle = () => {
    if (!folded) whenFold?.(container.current);
    setFolded(!folded);
  };
  return (
    <View ref={container}>
      <Text
        style={textStyle ?? [styles.text, textColor ? { color: textColor } : null]}
        numberOfLines={folded && all !== undefined ? lines : undefined}
        onTextLayout={({ nativeEvent }) =>
          setMeasured({ content, lines: Math.max(all ?? 0, nativeEvent.lines.length) })
        }
      >
        {content}
      </Text>
      {isLong && (
        <FoldLink folded={folded} onPress={toggle} texts={foldTexts} color={isNew ? Colors.text_lv3 : undefined} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 22, color: Colors.paragraphGray },
});
