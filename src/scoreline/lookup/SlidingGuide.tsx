/*
 * Lays a dimmed hint with a moving finger over the screen until it is tapped, and stores under the
 * table's name that it was shown. The mark is read first and written as the hint appears, not as
 * it closes, so leaving without a tap also counts as seen.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, Image, StyleSheet, Text, useAnimatedValue, type ViewProps } from 'react-native';
import { storedText } from '#/core/stored';
import { useIsInFront } from '#/core/useIsInFront';
import { picture } from '#/images/picture';
import { Backdrop } from '#/widgets/frame/Backdrop';
import { QvTouchableWithoutFeedback } from '#/widgets/frame/touchables';

/** Tells, once on a device, that a table slides sideways. `name` is the table's. */
export function SlidingGuide({ name }: { name: string }) {
  const [isVisible, setVisible] = useState(false);
  const isInFront = useIsInFront();
  useEffect(() => {
    // Behind another screen nothing is read or marked. The effect runs again when the screen comes
    // to the front.
    if (!isInFront) return;
    const shown = storedText(name);
    shown.read().then(before => {
      if (before) return;
      shown.write(name);
      setVisible(true);
    });
  }, [name, isInFront]);
  const close = () => setVisible(false);
  return (
    <Backdrop visible={isVisible} onClose={close} style={styles.layer}>
      <QvTouchableWithoutFeedback onPress={close}>
        <Finger />
      </QvTouchableWithoutFeedback>
      <Text style={styles.text} onPress={close}>
        左右滑动表格，查看更多信息哦
      </Text>
    </Backdrop>
  );
}

/** Takes the touches that are meant for it. */
function Finger(touch: ViewProps) {
  const time = useAnimatedValue(0);
  useEffect(() => {
    const shake = Animated.timing(time, {
      toValue: 1,
      delay: 500,
      duration: 1000,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: true,
    });
    shake.start();
    // Ends the animation if the finger goes away before its 1.5 seconds, delay included, are over.
    return shake.stop;
  }, [time]);
  // Left by 20, right by 20, left again, and back to where it began.
  const translateX = time.interpolate({ inputRange: [0, 0.25, 0.5, 0.75, 1], outputRange: [0, -20, 20, -20, 0] });
  return (
    <Animated.View {...touch} style={{ transform: [{ translateX }] }}>
      <Image source={picture('scoreline_sliding_finger')} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: { gap: 24, backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  text: { fontSize: 18, color: '#fff' },
});
