import { type RefObject, useEffect, useRef, useState } from 'react';
import {
  type HostInstance,
  Keyboard,
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  TextInput,
  View,
} from 'react-native';
import { isAndroid } from '#/core/platform';
import { measureInWindow } from '#/widgets/frame/measure';

interface Props extends ScrollViewProps {
  /** How much stays free between the field and the keyboard, for what belongs to the field. */
  distance?: number;
}

/** While the keyboard is up: where it begins, and how much of a view it covers. */
export function useCoveredByKeyboard(view: RefObject<HostInstance | null>) {
  const [keyboard, setKeyboard] = useState<{ top: number; covered: number }>();
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', async ({ endCoordinates: { screenY: top } }) => {
        const { y, height } = await measureInWindow(view.current, false);
        setKeyboard({ top, covered: Math.max(0, y + height - top) });
      }),
      Keyboard.addListener('keyboardDidHide', () => setKeyboard(undefined)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, [view]);
  return keyboard;
}

/** A scroll view that keeps the field being edited above the keyboard. */
export function KeyboardAwareScrollView({ distance = 0, ...props }: Props) {
  const frame = useRef<HostInstance>(null);
  const view = useRef<ScrollViewInstance>(null);
  const [field, setField] = useState<HostInstance>();
  const keyboard = useCoveredByKeyboard(frame);

  // Both systems bring the field just above the keyboard.
  useEffect(() => {
    if (!distance || !field || !keyboard) return;
    Promise.all([
      measureInWindow(frame.current),
      measureInWindow(view.current?.getInnerViewRef() ?? null),
      measureInWindow(field),
    ]).then(([room, content, { y, height }]) => {
      const missing = y + height + distance - keyboard.top;
      if (missing > 0) view.current?.scrollTo({ y: room.y - content.y + missing });
    });
  }, [distance, field, keyboard]);

  return (
    <View
      ref={frame}
      // iOS does it by itself. Android only scrolls to the field when the view gets smaller.
      style={{ flex: 1, paddingBottom: isAndroid ? keyboard?.covered : 0 }}
      onFocus={() => setField(TextInput.State.currentlyFocusedInput())}
      onBlur={() => setField(undefined)}
    >
      <ScrollView
        ref={view}
        contentInsetAdjustmentBehavior="automatic"
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        {...props}
      />
    </View>
  );
}
