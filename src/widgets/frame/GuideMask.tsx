/*
 * Lays a card with a picture, a text and a button near the bottom of a dimmed layer, and a small
 * triangle under the card that points down at the tab bar. The button, the cross and the back key
 * all end in the same `callback`, while a touch beside the card does nothing. Nothing is
 * remembered here: the guide stays until the owner turns `show` off.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { TABBAR_HEIGHT, testLabel } from '#/core/platform';
import { screen } from '#/core/screen';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { imageSource } from '#/widgets/pictures/imageSource';
import { Backdrop } from './Backdrop';
import { texts } from './sharedStyles';
import { QvTouchableWithoutFeedback } from './touchables';

interface Props {
  show?: boolean;
  img?: string;
  title?: string;
  content?: string;
  button?: string;
  /** The user has read it: the owner hides the guide. */
  callback?: () => void;
  /** Where the pointer stands, as a fraction of the screen's width. */
  left?: number;
  /**
   * Lifts card and pointer together, counted from the upper edge of the tab bar.
   */
  bottom?: number;
  /**
   * Takes away only the cross; the button and the back key still call `callback`.
   */
  hideModalClose?: boolean;
  /**
   * Drawn before the card and the pointer, so these lie over it where they overlap.
   */
  highlightElement?: ReactNode;
}

/** Explains a tab of the bar, which stays undimmed under it. */
export function GuideMask({ show = false, callback, left = 0.5, bottom = 0, ...guide }: Props) {
  // The pointer is 10 high and starts 10 below the card, so it touches the card's lower edge for
  // any `bottom`: with 0 it fills 5 to 15, and the card begins at 15. It is 20 wide, hence the 10
  // taken off `left`: 0.5 on a screen 400 wide gives 190, with the tip at 200. Change these
  // numbers together.
  return (
    <Backdrop visible={show} onClose={callback} outside={false} style={styles.aboveTabs}>
      {guide.highlightElement}
      <View style={[styles.card, { bottom: 15 + bottom }]}>
        <View style={styles.row}>
          <Image source={imageSource(guide.img)} style={styles.picture} />
          <View style={styles.column}>
            <Text style={styles.title}>{guide.title}</Text>
            <Text style={styles.content}>{guide.content}</Text>
          </View>
        </View>
        <QvTouchableWithoutFeedback onPress={callback} {...testLabel('test_modal_close')}>
          <View style={styles.button}>
            <Text style={styles.buttonText}>{guide.button}</Text>
          </View>
        </QvTouchableWithoutFeedback>
        {!guide.hideModalClose && (
          <QvTouchableWithoutFeedback accessibilityLabel={I18n.t.close} onPress={callback}>
            <View style={styles.close}>
              <Image source={picture('modal_close')} />
            </View>
          </QvTouchableWithoutFeedback>
        )}
      </View>
      <View style={[styles.pointer, { bottom: 5 + bottom, left: left * screen.width - 10 }]} />
    </Backdrop>
  );
}

/**
 * The margin under the layer is what leaves the tab bar undimmed. `pointer` has no size of its
 * own: its borders meet in a triangle, of which only the top one has a colour. The title's right
 * margin keeps it clear of the cross.
 */
const styles = StyleSheet.create({
  aboveTabs: { marginBottom: TABBAR_HEIGHT },
  card: {
    position: 'absolute',
    left: 15,
    right: 15,
    minHeight: 154,
    padding: 15,
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  row: { flexDirection: 'row' },
  picture: { width: 90, height: 90 },
  column: { flex: 1, marginLeft: 12 },
  title: { fontSize: 14, lineHeight: 26, color: Colors.text_lv1, marginRight: 30 },
  content: { ...texts.text, color: Colors.text_lv3 },
  button: {
    marginTop: 8,
    alignSelf: 'flex-end',
    width: 82,
    height: 30,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.themeRed,
  },
  buttonText: { color: '#fff' },
  close: { position: 'absolute', top: 20, right: 20 },
  pointer: {
    position: 'absolute',
    borderTopWidth: 10,
    borderLeftWidth: 10,
    borderRightWidth: 10,
    borderColor: 'transparent',
    borderTopColor: '#fff',
  },
});
