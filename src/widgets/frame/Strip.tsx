import { useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

/**
 * Things side by side that scroll together. In a page that can itself be swiped, a strip takes the drag only while something
 * lies beyond its edge.
 */
export function Strip(props: Omit<ScrollViewProps, 'horizontal' | 'onLayout' | 'onContentSizeChange'>) {
  const size = useRef({ room: 0, length: Number.POSITIVE_INFINITY });
  const [isLong, setLong] = useState(true);
  /** Rows of lists hold strips: only a change of this draws them again. */
  function measure(change: Partial<typeof size.current>) {
    const { room, length } = Object.assign(size.current, change);
    setLong(length > room + 1);
  }
  return (
    <ScrollView
      {...props}
      horizontal
      nestedScrollEnabled
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEnabled={isLong}
      onLayout={({ nativeEvent }) => measure({ room: nativeEvent.layout.width })}
      onContentSizeChange={length => measure({ length })}
    />
  );
}
