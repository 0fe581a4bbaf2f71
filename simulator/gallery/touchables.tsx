/*
 * Counts presses on one touchable and clears the count with another.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { QvTouchableHighlight, QvTouchableOpacity } from '#/widgets/frame/touchables';

/**
 * Nothing here limits the rate, so the once-a-second promise in the text rests on
 * QvTouchableOpacity alone.
 */
export function Touchables() {
  const [presses, setPresses] = useState(0);
  return (
    <View style={{ flex: 1, padding: 40, gap: 20 }}>
      <QvTouchableOpacity onPress={() => setPresses(presses + 1)}>
        <Text>Pressed {presses} times, once a second at most</Text>
      </QvTouchableOpacity>
      <QvTouchableHighlight underlayColor="#eee" onPress={() => setPresses(0)}>
        <Text>Start again</Text>
      </QvTouchableHighlight>
    </View>
  );
}
