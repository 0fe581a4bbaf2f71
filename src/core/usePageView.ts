import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef } from 'react';
import { Analytics, type PageDimensions } from './Analytics';
import { IsTabShown } from './IsTabShown';

/**
 * One page view each time the page comes into view: its screen gets the focus, or its tab is chosen. A label that is
 * still to load waits until it is there. A function is asked at these moments alone: what shows only later then counts
 * when the user comes back to it.
 */
export function usePageView(page: string | undefined | (() => string | undefined), dimensions?: PageDimensions) {
  const latest = useRef({ page, dimensions });
  useEffect(() => {
    latest.current = { page, dimensions };
  });
  const label = typeof page === 'function' ? undefined : page;
  const isShown = useContext(IsTabShown);
  useFocusEffect(
    useCallback(() => {
      if (!isShown) return;
      const { page: ask, dimensions: told } = latest.current;
      Analytics.sendGAIView(typeof ask === 'function' ? ask() : label, told);
    }, [label, isShown]),
  );
}

/**
 * One view each time a tab comes to show, and when its label changes meanwhile, but none when the user returns to the
 * screen. With `first: false` the first showing isn't reported, because something else does or nothing shall.
 */
export function useTabView(label: string | undefined, { first = true } = {}) {
  const isShown = useContext(IsTabShown);
  const isSilent = useRef(!first);
  useEffect(() => {
    if (!isShown || !label) return;
    if (!isSilent.current) Analytics.sendGAIView(label);
    isSilent.current = false;
  }, [isShown, label]);
}

/** One view when a part of a page is first opened, not at each return to the screen. */
export function useFirstView(label: string | undefined) {
  useEffect(() => {
    Analytics.sendGAIView(label);
  }, [label]);
}
