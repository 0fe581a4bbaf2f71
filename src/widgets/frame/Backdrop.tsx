import type { ReactNode } from 'react';
import { Modal, type ModalProps, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { QvTouchableWithoutFeedback } from './touchables';

interface Props extends Pick<ModalProps, 'onDismiss'> {
  visible?: boolean;
  /** For the back key and a touch beside the content. Without it only the content closes the layer. */
  onClose?: () => void;
  /** Off: a touch beside the content does nothing. */
  outside?: boolean;
  /** Where the content stands: in the middle, unless it says otherwise. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Dims the whole screen under a card, a drawer or a sheet. */
export const Backdrop = ({ visible = true, onClose, outside = true, onDismiss, style, children }: Props) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    animationType="fade"
    visible={visible}
    onDismiss={onDismiss}
    onRequestClose={() => onClose?.()}
  >
    <View style={[styles.layer, style]}>
      <QvTouchableWithoutFeedback testID="backdrop" accessible={false} onPress={outside ? onClose : undefined}>
        <View style={StyleSheet.absoluteFill} />
      </QvTouchableWithoutFeedback>
      {children}
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.4)' },
});
