import { type ComponentProps, type ComponentType, useRef } from 'react';
import {
  type AccessibilityRole,
  type GestureResponderEvent,
  TouchableHighlight,
  TouchableOpacity,
  TouchableWithoutFeedback,
} from 'react-native';

const WINDOW = 1000;
const DOUBLE_TAP = 350;
/** How far from the first half of a double tap the second may land, in points. */
const FINGER = 30;

/** React Native has it, but doesn't declare it. */
declare const performance: { now(): number };

/** The last touch that any button has passed on. Screen readers press without a place. */
let last: { by: object; timestamp: number; pageX: number; pageY: number } | undefined;

/** What only changes a choice, by the role that screen readers tell. A tap too many is taken back by the next one. */
const choices = ['checkbox', 'radio', 'switch', 'togglebutton'];

/**
 * Passes on one press per second, so that a hasty double tap opens one screen, not two; a choice takes every tap, and what
 * is no button (`none`), such as the page beside a list, one for each double tap. Nothing takes the second half of a double
 * tap whose first half has brought it under the finger.
 */
export function useThrottled(onPress: ((event?: GestureResponderEvent) => void) | undefined, role = 'button') {
  const passedOn = useRef(Number.NEGATIVE_INFINITY);
  return (event?: GestureResponderEvent) => {
    // Not the time of day, which the user and the network can set back.
    const time = performance.now();
    if (!choices.includes(role) && time - passedOn.current < (role === 'none' ? DOUBLE_TAP : WINDOW)) return;
    // A slow phone may get to the second half late.
    const { pageX, pageY, timestamp = time } = event?.nativeEvent ?? {};
    if (pageX && pageY) {
      const isSecondHalf = last && last.by !== passedOn && timestamp - last.timestamp < DOUBLE_TAP;
      if (isSecondHalf && Math.hypot(pageX - last!.pageX, pageY - last!.pageY) < FINGER) return;
      last = { by: passedOn, timestamp, pageX, pageY };
    }
    passedOn.current = time;
    onPress?.(event);
  };
}

function throttled<P extends { onPress?: unknown; accessibilityRole?: AccessibilityRole }>(
  Touchable: ComponentType<P>,
) {
  type Props = Omit<P, 'onPress'> & { onPress?: () => void };
  return function Throttled({ onPress, ...rest }: Props) {
    return <Touchable {...(rest as unknown as P)} onPress={useThrottled(() => onPress?.(), rest.accessibilityRole)} />;
  };
}

export const QvTouchableOpacity = throttled<ComponentProps<typeof TouchableOpacity>>(TouchableOpacity);
export const QvTouchableHighlight = throttled<ComponentProps<typeof TouchableHighlight>>(TouchableHighlight);
export const QvTouchableWithoutFeedback =
  throttled<ComponentProps<typeof TouchableWithoutFeedback>>(TouchableWithoutFeedback);
