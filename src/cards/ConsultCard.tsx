/*
 * Lays out a white card with a close button in its corner, a picture of a chat bubble and below it
 * whatever the caller passes as children. It keeps no state and does not hide itself, so `onClose`
 * has to do that.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Colors } from '#/core/colors';
import { I18n } from '#/i18n/I18n';
import { picture } from '#/images/picture';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { Icon } from '#/widgets/icons/Icon';

interface Props {
  /**
   * Set by the caller, while the height follows from the content.
   */
  width: number;
  onClose: () => void;
  children: ReactNode;
}

/** The card of a dialog that offers a talk with an adviser. */
export const ConsultCard = ({ width, onClose, children }: Props) => (
  <View style={[styles.card, { width }]}>
    <QvTouchableOpacity style={styles.close} onPress={onClose} accessibilityLabel={I18n.t.close}>
      <Icon name="close" size={16} color={Colors.text_lv3} />
    </QvTouchableOpacity>
    <Image source={picture('consult_chat_bubble')} />
    {children}
  </View>
);

/**
 * The close button is positioned absolutely, so it takes no room in the column and the picture
 * stays centred.
 */
const styles = StyleSheet.create({
  card: { padding: 22, paddingTop: 30, alignItems: 'center', gap: 16, borderRadius: 8, backgroundColor: '#fff' },
  close: {
    position: 'absolute',
    top: 5,
    right: 5,
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
