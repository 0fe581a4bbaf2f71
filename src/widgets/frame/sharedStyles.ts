import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { multiStyle } from '#/core/platform';
import { screen } from '#/core/screen';

/** How far all headings, rows and cards of a page begin from its side. */
export const pageEdge = 15;

/** The texts of every screen, as styles of their own or within one: `{ ...texts.note, marginTop: 4 }`. Only titles are bold. */
export const texts = {
  pageTitle: { fontSize: 18, lineHeight: 25, fontWeight: 'bold', color: Colors.text_lv1 },
  sectionTitle: { fontSize: 16, lineHeight: 22, fontWeight: 'bold', color: Colors.text_lv1 },
  rowTitle: { fontSize: 16, lineHeight: 22, color: Colors.text_lv1 },
  text: { fontSize: 14, lineHeight: 20, color: Colors.text_lv1 },
  note: { fontSize: 12, lineHeight: 17, color: Colors.text_lv3 },
  /** Several paragraphs. */
  reading: { fontSize: 16, lineHeight: 26, color: Colors.text_lv2 },
  /** A large number, or the headline of a screen without a bar. */
  figure: { fontSize: 24, lineHeight: 32, color: Colors.text_lv1 },
} as const satisfies Record<string, TextStyle>;

/** The width of a page's blocks, 20 from either edge of the screen. */
export const containerWidth = screen.width - 40;

const card: ViewStyle = {
  marginHorizontal: pageEdge,
  marginBottom: 8,
  padding: 12,
  borderRadius: 8,
  backgroundColor: '#fff',
};

export const sharedStyles = StyleSheet.create({
  /** A page of cards. */
  ground: { flex: 1, backgroundColor: Colors.ground },
  /** Stands on `ground`, never on white: what isn't a card is a row with a `separator`. */
  card,
  /** A card around a row that keeps its own distances. */
  cardAround: { ...card, padding: 0, overflow: 'hidden' },
  separator: { backgroundColor: Colors.separatorGray, height: 1 },
  cardShadow: multiStyle<ViewStyle>({
    ios: { shadowColor: '#bcbcbc', shadowOpacity: 0.37, shadowRadius: 4, shadowOffset: { width: 0, height: 1 } },
    android: { elevation: 3 },
    common: { backgroundColor: '#fff', marginBottom: 10 },
  }),
});
