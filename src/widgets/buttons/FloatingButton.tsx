/*
 * Shows a round button after a delay, slides its label out to the left, and folds it in again
 * after five seconds or on a press. Two animated values drive it: `opacity` fades the whole in
 * once, while `tip` runs between 0 (folded) and 1 (open) and sets width, label position and border
 * together. One effect owns the timers and clears them when the button goes.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Colors } from '#/core/colors';
import { texts } from '#/widgets/frame/sharedStyles';
import { QvTouchableOpacity } from '#/widgets/frame/touchables';

interface Props {
  /** A short question that slides out of the button once. */
  label: string;
  /** The button shows after so many milliseconds. */
  delay: number;
  color: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** What stands in the round button. */
  children: ReactNode;
}

/**
 * The native driver cannot animate `width`, so these run in JavaScript.
 */
const ease = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 650, easing: Easing.inOut(Easing.cubic), useNativeDriver: false });

/** A round button over the lower right of a page. */
export function FloatingButton({ label, delay, color, onPress, style, children }: Props) {
  const [isShown, setShown] = useState(false);
  // Created in a state initializer, so each render gets the same value and a running animation
  // goes on.
  const [opacity] = useState(() => new Animated.Value(0));
  const [tip] = useState(() => new Animated.Value(0));
  // Room for the label, estimated from its length: 10 characters give 30 + 120 = 150, so the
  // button grows from 50 to 200.
  const reach = 30 + 12 * label.length;
  const slide = (from: number, to: number) => tip.interpolate({ inputRange: [0, 1], outputRange: [from, to] });

  useEffect(() => {
    // Holds first the delay, then the five seconds, so the cleanup has just one timer to clear.
    let timer = setTimeout(() => {
      setShown(true);
      ease(opacity, 1).start();
      ease(tip, 1).start(({ finished }) => {
        if (finished) timer = setTimeout(() => ease(tip, 0).start(), 5000);
      });
    }, delay);
    // Stopping `tip` reports `finished: false`, so a half-open label sets no new timer after the
    // cleanup.
    return () => {
      tip.stopAnimation();
      clearTimeout(timer);
    };
  }, [opacity, tip, delay]);

  function press() {
    // Takes over from a running slide, whose callback then gets `finished: false` and sets no
    // timer.
    ease(tip, 0).start();
    onPress();
  }

  // Until then, what lies under it takes the presses.
  if (!isShown) return null;
  return (
    <QvTouchableOpacity
      style={[styles.place, style]}
      onPress={press}
      accessibilityRole="button"
      accessibilityLabel={label}
    >
      <Animated.View style={{ width: slide(50, 50 + reach), opacity }}>
        <Animated.View style={[styles.tip, { borderColor: color, opacity: tip }]}>
          <Animated.Text
            allowFontScaling={false}
            numberOfLines={1}
            style={[styles.label, { width: reach, transform: [{ translateX: slide(-reach, 0) }] }]}
          >
            {label}
          </Animated.Text>
        </Animated.View>
        {children}
      </Animated.View>
    </QvTouchableOpacity>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', right: 16, bottom: 80, zIndex: 99 },
  tip: {
    position: 'absolute',
    top: 8,
    left: 2,
    right: 1,
    height: 34,
    borderWidth: 2,
    borderRadius: 17,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#fff',
  },
  label: { ...texts.note, marginLeft: 57, color: Colors.text_lv1 },
});
