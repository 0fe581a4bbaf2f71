/*
 * Lays out a sample of a longer list for the pages of institutes. `Preview` sets the heading and
 * the link to the rest above whatever it is given, and `CardStrip` is one thing it can hold;
 * neither loads or keeps data.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { screen } from '#/core/screen';
import { Strip } from '#/widgets/frame/Strip';
import { sharedStyles, texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  title: string;
  more: { text: string; onPress: () => void };
  children: ReactNode;
}

/** A heading with a link to all that there is, over some of it. */
export const Preview = ({ title, more, children }: Props) => (
  <View style={styles.preview}>
    <View style={styles.header}>
      <Text style={styles.title}>{title}</Text>
      <QvTouchableOpacity onPress={more.onPress} accessibilityRole="link" hitSlop={12}>
        <Text style={styles.more}>{more.text}</Text>
      </QvTouchableOpacity>
    </View>
    {children}
  </View>
);

/** Cards side by side. Each leaves the next one in sight. */
export const CardStrip = ({ width = 300, children }: { width?: number; children: ReactNode }) => (
  <Strip contentContainerStyle={styles.cards}>
    {Children.map(children, card => (
      <View style={[sharedStyles.cardShadow, { width: Math.min(width, screen.width - 50) }]}>{card}</View>
    ))}
  </Strip>
);

/**
 * The strip's padding and gap belong together with the 50 taken from the screen's width above. On
 * a screen 320 wide a card of 300 shrinks to 270; with 20 before it and a gap of 10, the next card
 * starts at 300 and 20 of it can be seen.
 */
const styles = StyleSheet.create({
  preview: { marginBottom: 8, backgroundColor: '#fff' },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12, padding: 20 },
  title: { ...texts.pageTitle, flexShrink: 1 },
  more: { ...texts.text, color: Colors.text_lv3 },
  cards: { alignItems: 'flex-start', gap: 10, paddingTop: 2, paddingBottom: 5, paddingHorizontal: 20 },
});
