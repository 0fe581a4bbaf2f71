import { type ComponentProps, type ComponentType, useRef } from 'react';
import { TouchableHighlight, TouchableOpacity, TouchableWithoutFeedback } from 'react-native';

const WINDOW = 1000;

/** React Native has it, but doesn't declare it. */
declare const performance: { now(): number };

/** Passes on one press per second, so that a hasty double tap opens one screen, not two. */
export function useThrottled(onPress: (() => void) | undefined) {
  const passedOn = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    // Not the time of day, which the user and the network can set back.
    const now = performance.now();
    if (now - passedOn.current < WINDOW) return;
    passedOn.current = now;
    onPress?.();
  };
}

function throttled<P extends { onPress?: unknown }>(Touchable: ComponentType<P>) {
  type Props = Omit<P, 'onPress'> & { onPress?: () => void };
  return function Throttled({ onPress, ...rest }: Props) {
    return <Touchable {...(rest as unknown as P)} onPress={useThrottled(onPress)} />;
  };
}

export const QvTouchableOpacity = throttled<ComponentProps<typeof TouchableOpacity>>(TouchableOpacity);
export const QvTouchableHighlight = throttled<ComponentProps<typeof TouchableHighlight>>(TouchableHighlight);
export const QvTouchableWithoutFeedback =
  throttled<ComponentProps<typeof TouchableWithoutFeedback>>(TouchableWithoutFeedback);
