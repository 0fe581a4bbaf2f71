import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  Modal,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';

interface Props extends ActivityIndicatorProps {
  visible?: boolean;
  onDismiss?: () => void;
  overlayColor?: string;
  textContent?: string;
  textStyle?: StyleProp<TextStyle>;
}

/** Blocks the whole screen, back key included, while something runs that must not be left half done. */
export function LoadingOverlay({
  visible = false,
  onDismiss,
  overlayColor = 'rgba(0, 0, 0, 0.25)',
  color = '#fff',
  textContent,
  textStyle,
  ...spinner
}: Props) {
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      visible={visible}
      onDismiss={onDismiss}
      onRequestClose={() => {}}
    >
      <View style={[styles.overlay, { backgroundColor: overlayColor }]}>
        <ActivityIndicator {...spinner} color={color} />
        {textContent && <Text style={[styles.text, textStyle]}>{textContent}</Text>}
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { marginTop: 3, color: '#fff' },
});
