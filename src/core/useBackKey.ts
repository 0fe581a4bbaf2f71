import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** What Android's back key does on this screen. `false` leaves it to close the screen. */
export function useBackKey(press: () => unknown) {
  const onBackKey = useEffectEvent(() => press() !== false);
  useFocusEffect(
    useCallback(() => {
      const listener = BackHandler.addEventListener('hardwareBackPress', () => onBackKey());
      return () => listener.remove();
    }, []),
  );
}
