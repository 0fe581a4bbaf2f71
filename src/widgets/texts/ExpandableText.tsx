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

const LINE_HEIGHT = 22;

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
  const [measured, setMeasured] = useState<{ content: Props['content']; height: number }>();
  // Nothing until the whole text has been laid out once.
  const height = measured?.content === content ? measured?.height : undefined;
  const isLong = height !== undefined && Math.round(height / LINE_HEIGHT) > lines;

  const toggle = () => {
    if (!folded) whenFold?.(container.current);
    setFolded(!folded);
  };
  return (
    <View ref={container}>
      <Text
        // Another text of the same height would not tell its layout.
        key={content}
        style={textStyle ?? [styles.text, textColor ? { color: textColor } : null]}
        numberOfLines={folded && height !== undefined ? lines : undefined}
        onLayout={({ nativeEvent }) =>
          setMeasured({ content, height: Math.max(height ?? 0, nativeEvent.layout.height) })
        }
      >
        {content}
      </Text>
      {isLong && <FoldLink folded={folded} onPress={toggle} texts={foldTexts} color={isNew ? '#999999' : undefined} />}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: LINE_HEIGHT, color: Colors.paragraphGray },
});
