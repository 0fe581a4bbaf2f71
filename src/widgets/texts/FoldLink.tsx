import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { Colors } from '#/core/colors';
import { Icon } from '#/widgets/icons/Icon';

interface Props {
  folded: boolean;
  onPress: () => void;
  /** What it says while the content is folded, and while it is open. The usual words are Chinese in both languages. */
  texts?: [open: string, fold: string];
  color?: string;
}

/** Unfolds the rest of a text or a list, and folds it again. */
export const FoldLink = ({ folded, onPress, texts = ['展开全部', '收起全部'], color = Colors.themeRed }: Props) => (
  <TouchableOpacity style={styles.link} onPress={onPress} accessibilityRole="button">
    <Text style={{ color }}>{texts[folded ? 0 : 1]}</Text>
    <Icon name={folded ? 'angle-down' : 'angle-up'} size={18} color={color} />
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 5, paddingVertical: 8 },
});
