import type { ReactNode } from 'react';
import { Modal, TouchableWithoutFeedback, View } from 'react-native';

/** A layer that slides in with its content at the bottom. A press above the content and the back key close it. */
export function BottomSheet({
  visible,
  onClose,
  children,
}: {
  visible: boolean;
  onClose: () => void;
  children: ReactNode;
}) {
  return (
    <Modal transparent statusBarTranslucent animationType="slide" visible={visible} onRequestClose={onClose}>
      <TouchableWithoutFeedback onPress={onClose}>
        <View style={{ flex: 1 }} />
      </TouchableWithoutFeedback>
      {children}
    </Modal>
  );
}
