/*
 * Lays out the details of one thing as a scrolling page: picture, title, what the caller puts
 * below it, then a band and the facts. The caller decides the order of the facts by the order of
 * the record's keys, and each label also serves as the React key. The footer scrolls along with
 * the rest and isn't fixed to the screen.
 */
import type { ReactNode } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { pageEdge, texts } from '#/widgets/frame/sharedStyles';

interface Props {
  image?: string;
  title: string;
  /** Texts by their titles; empty ones are left out. */
  facts: Record<string, string>;
  /** Stands under the title. */
  children?: ReactNode;
  footer?: ReactNode;
}

/** All about a gift or a mission. */
export const ItemPage = ({ image, title, facts, children, footer }: Props) => (
  <ScrollView contentContainerStyle={styles.page}>
    {image && <Image source={{ uri: image }} style={styles.picture} />}
    <Text style={texts.pageTitle}>{title}</Text>
    {children}
    <View style={styles.band} />
    {Object.entries(facts).map(
      ([label, text]) =>
        text !== '' && (
          <View key={label} style={styles.fact}>
            <Text style={texts.sectionTitle}>{label}</Text>
            <Text style={texts.text}>{text}</Text>
          </View>
        ),
    )}
    {footer}
  </ScrollView>
);

/**
 * The page's padding insets everything by pageEdge. The picture's width takes off that edge twice
 * to fit, while the band's negative margin cancels it, so the band runs from one side of the
 * screen to the other.
 */
const styles = StyleSheet.create({
  page: { gap: 12, padding: pageEdge },
  picture: { width: screen.width - 2 * pageEdge, height: 229, borderRadius: 4, backgroundColor: Colors.ground },
  band: { height: 8, marginHorizontal: -pageEdge, backgroundColor: Colors.ground },
  fact: {
    gap: 8,
    paddingBottom: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: Colors.separatorGray,
  },
});
