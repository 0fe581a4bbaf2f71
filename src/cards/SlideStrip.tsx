import { Image, StyleSheet } from 'react-native';
import type { DynamicConfigCardsSlide } from '#/data/configuration/HomeConfigs';
import { Strip } from '#/widgets/frame/Strip';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

interface Props {
  slides: readonly DynamicConfigCardsSlide[];
  onPress: (slide: DynamicConfigCardsSlide, index: number) => void;
  /** Of a picture. */
  size?: { width: number; height: number };
  gap?: number;
  /** Left of the first picture and right of the last one. */
  inset?: number;
}

/** Pictures side by side, each of which opens something. A slide without one is left out. */
export const SlideStrip = ({ slides, onPress, size = { width: 184, height: 92 }, gap = 8, inset = 12 }: Props) => (
  <Strip style={styles.strip} contentContainerStyle={{ gap, paddingHorizontal: inset }}>
    {slides
      .filter(slide => slide.image_url)
      .map((slide, index) => (
        <QvTouchableWithoutFeedback
          key={slide.image_url}
          accessibilityRole="imagebutton"
          accessibilityLabel={slide.title || `slide ${index + 1}`}
          onPress={() => onPress(slide, index)}
        >
          <Image source={{ uri: slide.image_url }} style={[styles.picture, size]} />
        </QvTouchableWithoutFeedback>
      ))}
  </Strip>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  picture: { borderRadius: 4 },
});
