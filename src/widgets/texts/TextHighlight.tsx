import { Text, type TextProps } from 'react-native';
import { Colors } from '#/core/colors';

interface Props extends TextProps {
  /** A search query, whose words are marked. */
  highlightWord?: string | number | null;
  highlightStyle?: TextProps['style'];
  children?: string | number | null | false;
}

export function TextHighlight({ highlightWord, highlightStyle, children, ...rest }: Props) {
  if (!children && children !== 0) return null;
  const words = String(highlightWord ?? '').match(/\S+/g);
  if (!words) return <Text {...rest}>{children}</Text>;

  const pattern = words
    .sort((one, other) => other.length - one.length)
    .map(word => word.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'))
    .join('|');
  // Splitting at a group keeps the matches, at the odd places.
  const parts = String(children)
    .trim()
    .split(new RegExp(`(${pattern})`, 'i'));
  return (
    <Text {...rest}>
      {parts.map((part, index) =>
        index % 2 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of a text never move
          <Text key={index} style={[{ color: Colors.themeRed }, highlightStyle]}>
            {part}
          </Text>
        ) : (
          part
        ),
      )}
    </Text>
  );
}
