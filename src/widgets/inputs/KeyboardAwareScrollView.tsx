import { type ComponentProps, type ComponentRef, useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, View } from 'react-native';
import { isAndroid } from '#/core/platform';
import { measureInWindow } from '#/widgets/frame/measure';

/** A scroll view that keeps the field being edited above the keyboard. */
export function KeyboardAwareScrollView(props: ComponentProps<typeof ScrollView>) {
  const frame = useRef<ComponentRef<typeof View>>(null);
  const [covered, setCovered] = useState(0);

  // iOS does it by itself. Android only scrolls to the field when the view gets smaller.
  useEffect(() => {
    if (!isAndroid) return;
    const listeners = [
      Keyboard.addListener('keyboardDidShow', async ({ endCoordinates }) => {
        const { y, height } = await measureInWindow(frame.current, false);
        setCovered(Math.max(0, y + height - endCoordinates.screenY));
      }),
      Keyboard.addListener('keyboardDidHide', () => setCovered(0)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);

  return (
    <View ref={frame} style={{ flex: 1, paddingBottom: covered }}>
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" {...props} />
    </View>
  );
}
