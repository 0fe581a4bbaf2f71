/*
 * Draws one of two things on a single backdrop: a spinner while `busy`, or else a card with
 * whatever parts the owner passes and a cross in its corner. It keeps no state: the cross, the
 * back key and the buttons only call the owner's functions, and the layer closes once both
 * `visible` and `busy` are false. Because both share that backdrop, a dialog can turn from spinner
 * to card without opening a second layer.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { type PictureName, picture } from '#/images/picture';
import { Backdrop } from './Backdrop';
import { Spinner } from './Spinner';
import { texts } from './sharedStyles';
import { QvTouchableOpacity } from './touchables';

interface Props {
  /**
   * May be false while `busy` is set: the layer is open then all the same, with the spinner alone.
   */
  visible: boolean;
  /** For the cross and the back key. */
  onClose: () => void;
  /** A spinner in the card's place: iOS may drop a dialog that opens while an overlay closes. */
  busy?: boolean;
  icon?: PictureName;
  title?: string;
  /**
   * Is put inside a centred `Text`; content with a layout of its own belongs in `children`, which
   * stand below it.
   */
  text?: ReactNode;
  /** From left to right; the last one is filled. */
  buttons?: { text: string; press: () => void }[];
  children?: ReactNode;
}

/** A question or a result in the middle of the dimmed screen. Its owner alone knows whether it is open. */
export const DialogCard = ({ visible, onClose, busy = false, icon, title, text, buttons = [], children }: Props) => (
  <Backdrop visible={visible || busy} onClose={busy ? undefined : onClose} outside={false}>
    {busy ? (
      <Spinner plate />
    ) : (
      <View style={styles.card}>
        {icon && <Image source={picture(icon)} style={styles.icon} />}
        {title && <Text style={[texts.sectionTitle, styles.centred]}>{title}</Text>}
        {text && <Text style={[texts.text, styles.centred]}>{text}</Text>}
        {children}
        {buttons.length > 0 && (
          <View style={styles.buttons}>
            {buttons.map(({ text: label, press }, place) => {
              // Of two buttons, at places 0 and 1, the second is filled; a lone one, at place 0,
              // is filled too. A press does not close the card by itself. Labels serve as keys, so
              // they must differ within a dialog.
              const isFilled = place === buttons.length - 1;
              return (
                <QvTouchableOpacity
                  key={label}
                  accessibilityRole="button"
                  onPress={press}
                  style={[styles.button, isFilled && styles.filled]}
                >
                  <Text style={[styles.label, isFilled && { color: '#fff' }]}>{label}</Text>
                </QvTouchableOpacity>
              );
            })}
          </View>
        )}
        <QvTouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={I18n.t.close}
          onPress={onClose}
          style={styles.close}
        >
          <Image source={picture('modal_close')} style={styles.cross} />
        </QvTouchableOpacity>
      </View>
    )}
  </Backdrop>
);

/**
 * `stretch` overrides the backdrop's centring, so the card is as wide as the screen less 46 on
 * each side: 268 of 360. The cross, 22 high in a touch area of 40, ends at 31, just above the
 * content, which begins at 34.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: 46,
    paddingTop: 34,
    paddingHorizontal: 16,
    paddingBottom: 24,
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  icon: { width: 38, height: 38 },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
  button: {
    minWidth: 90,
    height: 36,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: Colors.themeRed,
    alignItems: 'center',
    justifyContent: 'center',
  },
  filled: { backgroundColor: Colors.themeRed },
  label: { ...texts.text, color: Colors.themeRed },
  close: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
  },
  cross: { width: 22, height: 22 },
});
