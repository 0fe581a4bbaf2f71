import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import type { DynamicConfigCardsSlide } from '#/data/configuration/HomeConfigs';
import { I18n } from '#/i18n/I18n';
import { Strip } from '#/widgets/frame/Strip';
import { texts } from '#/widgets/frame/sharedStyles';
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

/** What others are looking at just now. */
export const HomeHotSpot = ({ slides, onPress }: Pick<Props, 'slides' | 'onPress'>) => (
  <View style={styles.hotSpot}>
    <Text style={styles.heading}>{I18n.t.home_everyone_watching}</Text>
    <SlideStrip slides={slides} onPress={onPress} />
  </View>
);

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  picture: { borderRadius: 4 },
  hotSpot: { gap: 10, paddingVertical: 8, backgroundColor: Colors.ground },
  heading: { ...texts.sectionTitle, marginHorizontal: 12 },
});
