import { useEffect } from 'react';

/** The back key closes what lies on top before it reaches the screen. */
export function useBackKey({ visible = true, onRequestClose }: { visible?: boolean; onRequestClose?: unknown }) {
  useEffect(() => {
    if (!visible) return undefined;
    const listener = phone.on('hardwareBackPress', () => {
      (onRequestClose as ((event?: unknown) => void) | undefined)?.();
      return true;
    });
    return () => void listener.remove();
  }, [visible, onRequestClose]);
}
