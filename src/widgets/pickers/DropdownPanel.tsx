import { type ReactNode, type RefObject, useEffect, useState } from 'react';
import {
  type HostInstance,
  KeyboardAvoidingView,
  StyleSheet,
  TouchableWithoutFeedback,
  useWindowDimensions,
  View,
} from 'react-native';
import { Colors } from '#/core/colors';
import { BOTTOM_INSET, STATUSBAR_HEIGHT } from '#/core/platform';
import { Layer } from '#/widgets/frame/Layer';
import { type Frame, measureInWindow } from '#/widgets/frame/measure';
import { useThrottled } from '#/widgets/frame/touchables';

interface Props {
  /** The panel opens under it and leaves it undimmed. */
  bar: RefObject<HostInstance | null>;
  /** For a touch outside and, without `onBack`, the back key. */
  onClose: () => void;
  onBack?: () => void;
  /** Gets how far along the bar it was touched, from 0 to 1, after `onClose`. */
  onTouchBar?: (place: number) => void;
  /** Gets how much room there is between the bar and the system's own. */
  children: (room: number) => ReactNode;
}

/** Dims the screen below a bar, under what the bar has opened. */
export function DropdownPanel({ bar, onClose, onBack = onClose, onTouchBar, children }: Props) {
  /** Where the bar stands in the window, once it is known. */
  const [frame, setFrame] = useState<Frame>();
  const { height } = useWindowDimensions();
  useEffect(() => {
    measureInWindow(bar.current, false).then(setFrame);
  }, [bar]);
  const leave = useThrottled(event => {
    onClose();
    const { pageX, pageY } = event!.nativeEvent;
    if (pageY > frame!.y && pageY < bottom) onTouchBar?.((pageX - frame!.x) / frame!.width);
  }, 'none');
  if (!frame) return null;

  const bottom = frame.y + frame.height;
  return (
    <Layer
      animationType="none"
      statusBarTranslucent={STATUSBAR_HEIGHT > 0}
      navigationBarTranslucent={false}
      onRequestClose={onBack}
    >
      <TouchableWithoutFeedback testID="backdrop" accessible={false} onPress={leave}>
        <View style={[StyleSheet.absoluteFill, { paddingTop: bottom }]}>
          <View style={styles.dim} />
        </View>
      </TouchableWithoutFeedback>
      <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={{ flex: 1, paddingTop: bottom }}>
        {children(height - bottom - BOTTOM_INSET)}
      </KeyboardAvoidingView>
    </Layer>
  );
}

const styles = StyleSheet.create({ dim: { flex: 1, backgroundColor: Colors.hudBgBlack } });
