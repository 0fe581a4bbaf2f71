/*
 * Lays out the closing page of a form: a picture, a title and a text in the middle, then whatever
 * the caller adds. The caller decides by its props what the button and the way back do; the page
 * itself only reports its view.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { Colors } from '#/core/colors';
import { usePageView } from '#/core/usePageView';
import { type PictureName, picture } from '#/images/picture';
import { BottomButton } from '#/widgets/buttons/BottomButton';
import { BackItem } from '#/widgets/frame/barItems';
import { NavigationView } from '#/widgets/frame/NavigationView';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';

interface Props {
  /** The name of its page view. */
  page: string;
  /** Of the bar. */
  bar?: string;
  /**
   * Left out, it falls back to `c2c_img_5`.
   */
  image?: PictureName;
  title: string;
  text: string;
  /**
   * Without it the page has no button. It stands outside the scrolling part, so a long text
   * doesn't push it away.
   */
  button?: { title: string; onPress: () => void };
  onBack?: () => void;
  /** Follows the text. */
  children?: ReactNode;
}

/** Ends a form: what has been reached, and what follows. */
export function ResultPage({ page, bar, image = 'c2c_img_5', title, text, button, onBack, children }: Props) {
  usePageView(page);
  return (
    <NavigationView title={bar} left={<BackItem handler={onBack} />}>
      <ScrollView contentContainerStyle={styles.page}>
        <Image source={picture(image)} />
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.text}>{text}</Text>
        {children}
      </ScrollView>
      {button && <BottomButton {...button} />}
    </NavigationView>
  );
}

/**
 * `flexGrow` lets short content fill the height, while longer content still scrolls.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', gap: 16, paddingVertical: 40, paddingHorizontal: pageEdge },
  title: { ...texts.figure, fontWeight: 'bold', textAlign: 'center' },
  text: { ...texts.text, marginHorizontal: 15, textAlign: 'center', color: Colors.text_lv2 },
});
