import { type ReactNode, useEffect, useState } from 'react';
import {
  Animated,
  KeyboardAvoidingView,
  type StyleProp,
  StyleSheet,
  Text,
  useAnimatedValue,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET, isIOS } from '#/core/platform';
import { screen } from '#/core/screen';
import { I18n } from '#/i18n/I18n';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';
import { AwesomeIcon } from '#/widgets/icons/Icon';
import { HasKeyboard } from '#/widgets/inputs/QvTextInput';

interface SheetProps {
  onClose: () => void;
  /** Stands over the content, with a cross beside it. */
  title?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

interface Props extends SheetProps {
  visible?: boolean;
  /** For the back key and a touch above the sheet, where they do more than the cross. */
  onCancel?: () => void;
}

/**
 * A white sheet at the bottom of the screen, as high as its content. The back key and a touch above it close it, and
 * fields in it stay above the keyboard.
 */
export const BottomSheet = ({ visible, onCancel, ...sheet }: Props) => (
  <Backdrop visible={visible} onClose={onCancel ?? sheet.onClose} style={styles.layer}>
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={-BOTTOM_INSET}
      pointerEvents="box-none"
      style={styles.room}
    >
      <Sheet {...sheet} />
    </KeyboardAvoidingView>
  </Backdrop>
);

function Sheet({ onClose, title, style, children }: SheetProps) {
  const below = useAnimatedValue(screen.height / 2);
  // Android opens no keyboard for a window that is just coming up.
  const [hasKeyboard, setHasKeyboard] = useState(isIOS);
  useEffect(() => {
    Animated.timing(below, { toValue: 0, duration: 250, useNativeDriver: true }).start(() => setHasKeyboard(true));
  }, [below]);
  return (
    <Animated.View style={[styles.sheet, style, { transform: [{ translateY: below }] }]}>
      {title !== undefined && (
        <View style={styles.bar}>
          <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
            {title}
          </Text>
          <QvTouchableOpacity
            accessibilityRole="button"
            accessibilityLabel={I18n.t.close}
            onPress={onClose}
            style={styles.close}
          >
            <AwesomeIcon type="AntDesign" IconProps={{ name: 'close', size: 20, color: Colors.text_lv2 }} />
          </QvTouchableOpacity>
        </View>
      )}
      <HasKeyboard value={hasKeyboard}>{children}</HasKeyboard>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { alignItems: 'stretch' },
  room: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    maxHeight: '90%',
    paddingBottom: BOTTOM_INSET,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  bar: { flexDirection: 'row', alignItems: 'center', height: 52, paddingLeft: 52 },
  title: { ...texts.pageTitle, flex: 1, textAlign: 'center' },
  close: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
});
