import { useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * Things side by side that scroll together. In a page that can itself be swiped, a strip takes the drag only while something
 * lies beyond its edge.
 */
export function Strip(props: Omit<ScrollViewProps, 'horizontal' | 'onLayout' | 'onContentSizeChange'>) {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(Number.POSITIVE_INFINITY);
  return (
    <ScrollView
      {...props}
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      scrollEnabled={length > room + 1}
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      onContentSizeChange={setLength}
    />
  );
}
