import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { Analytics, type PageDimensions } from './Analytics';

/** One page view each time the screen gets the focus. A label that is still to load waits until it is there. */
export function usePageView(page: string | undefined, dimensions?: PageDimensions) {
  const latest = useRef(dimensions);
  useEffect(() => {
    latest.current = dimensions;
  });
  useFocusEffect(
    useCallback(() => {
      Analytics.sendGAIView(page, latest.current);
    }, [page]),
  );
}
