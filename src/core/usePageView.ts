import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { Analytics, type PageDimensions } from './Analytics';

/**
 * One page view each time the screen gets the focus. A label that is still to load waits until it is there. A function
 * is asked at each focus alone: what shows only later then counts when the user comes back to it.
 */
export function usePageView(page: string | undefined | (() => string | undefined), dimensions?: PageDimensions) {
  const latest = useRef({ page, dimensions });
  useEffect(() => {
    latest.current = { page, dimensions };
  });
  const label = typeof page === 'function' ? undefined : page;
  useFocusEffect(
    useCallback(() => {
      const { page: ask, dimensions: told } = latest.current;
      Analytics.sendGAIView(typeof ask === 'function' ? ask() : label, told);
    }, [label]),
  );
}
