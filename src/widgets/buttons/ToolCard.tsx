/*
 * Lays out a picture beside a title and a description, each cut to one line and both marked with
 * the same search word. The caller's `style` comes after the card's own and can override padding,
 * background or shadow.
 */
import { Image, type StyleProp, StyleSheet, TouchableWithoutFeedback, View, type ViewStyle } from 'react-native';
import { multiStyle } from '#/core/platform';
import { texts } from '#/widgets/frame/sharedStyles';
import { imageSource } from '#/widgets/pictures/imageSource';
import { TextHighlight } from '#/widgets/texts/TextHighlight';

interface Props {
  imageUrl?: string | null;
  title?: string;
  desc?: string;
  highlightWord?: string;
  /**
   * Without it the card is for display only and takes no presses.
   */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /**
   * For cards that lie on a surface of their own; drops the iOS shadow and the Android elevation
   * alike.
   */
  noBorderShadow?: boolean;
}

/** A search result with a round picture. */
export const ToolCard = ({ imageUrl, title, desc, highlightWord, onPress, style, noBorderShadow }: Props) => (
  <TouchableWithoutFeedback disabled={!onPress} onPress={onPress}>
    <View style={[styles.card, !noBorderShadow && styles.shadow, style]}>
      <Image source={imageSource(imageUrl)} style={styles.picture} />
      <View style={styles.texts}>
        <TextHighlight highlightWord={highlightWord} style={styles.title} numberOfLines={1}>
          {title}
        </TextHighlight>
        <TextHighlight highlightWord={highlightWord} style={styles.desc} numberOfLines={1}>
          {desc}
        </TextHighlight>
      </View>
    </View>
  </TouchableWithoutFeedback>
);

/**
 * The picture is round because its radius, 25, is half its side of 50. The texts take the
 * remaining width, which is what cuts long ones off.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', padding: 15, backgroundColor: '#fff' },
  shadow: multiStyle<ViewStyle>({
    ios: { shadowColor: '#000', shadowOpacity: 0.1, shadowOffset: { width: 0, height: 2 }, shadowRadius: 4 },
    android: { elevation: 3 },
  }),
  picture: { width: 50, height: 50, borderRadius: 25 },
  texts: { flex: 1, marginLeft: 12, justifyContent: 'center' },
  title: texts.sectionTitle,
  desc: { ...texts.note, marginTop: 4 },
});
