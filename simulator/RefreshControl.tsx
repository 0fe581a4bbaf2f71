/*
 * Renders a div inside its list and listens on that parent element: a press or touch that ends
 * more than 80 pixels below its start calls onRefresh, and a spinner shows while refreshing is
 * true.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, type RefreshControlProps } from 'react-native';

/** From this distance on a pull counts. */
const PULL = 80;

const heightOf = (event: MouseEvent | TouchEvent) => ('clientY' in event ? event : event.changedTouches[0]!).clientY;

/** The web's lists can't be pulled. This one stands above the rows of its list. */
export function RefreshControl({ refreshing, onRefresh }: RefreshControlProps) {
  const place = useRef<HTMLDivElement>(null);
  // The listeners are attached once, so the current props are read here; during a refresh a pull
  // does nothing.
  const pull = useEffectEvent(() => !refreshing && onRefresh?.());
  useEffect(() => {
    const list = place.current!.parentElement!;
    const listening = new AbortController();
    const { signal } = listening;
    let from = Number.POSITIVE_INFINITY;
    const begin = (event: MouseEvent | TouchEvent) => {
      // Infinity makes the distance in end negative, so a pull begun on a scrolled list doesn't
      // count.
      from = list.scrollTop > 0 ? Number.POSITIVE_INFINITY : heightOf(event);
    };
    const end = (event: MouseEvent | TouchEvent) => {
      if (heightOf(event) - from > PULL) pull();
      from = Number.POSITIVE_INFINITY;
    };
    list.addEventListener('mousedown', begin, { signal });
    list.addEventListener('touchstart', begin, { signal });
    addEventListener('mouseup', end, { signal });
    addEventListener('touchend', end, { signal });
    return () => listening.abort();
  }, []);
  return <div ref={place}>{refreshing && <ActivityIndicator style={{ marginVertical: 12 }} />}</div>;
}
