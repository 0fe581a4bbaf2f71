import { Modal, type ModalProps } from 'react-native';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useIsInFront } from '#/core/useIsInFront';

export interface LayerProps extends ModalProps {
  /** Also while another screen or tab is in front. */
  everywhere?: boolean;
}

/** Covers the whole screen, but no page that a link or a notification opens meanwhile: it waits below it. */
export function Layer({ visible = true, everywhere = false, onDismiss, children, ...rest }: LayerProps) {
  const isInFront = useIsInFront();
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      {...rest}
      visible={visible && (isInFront || everywhere)}
      onDismiss={visible ? undefined : onDismiss}
    >
      {/* The frame below may keep clear of the system's bars; the layer lies over them. */}
      <SafeAreaInsetsContext value={initialWindowMetrics?.insets ?? null}>{children}</SafeAreaInsetsContext>
    </Modal>
  );
}
