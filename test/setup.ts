import 'react-native-gesture-handler/jestSetup';
import type { FlatListProps, ScrollEvent } from 'react-native';
import { Phone } from '../simulator/phone';

// Modules read the phone when they are loaded; `openApp` puts a fresh one here for each app.
globalThis.phone = new Phone({ os: 'android', language: 'cn', account: {} });
afterAll(() => phone.restart());

jest.mock('react-native', () => {
  const actual = jest.requireActual('react-native');
  const { createElement, useEffect } = jest.requireActual('react');
  const { useBackKey } = jest.requireActual('../simulator/useBackKey');
  const system = jest.requireActual('../simulator/system');

  const size = { ...globalThis.phone.window, scale: 2, fontScale: 1 };
  actual.Dimensions.set({ window: size, screen: size });
  actual.View.prototype.measureInWindow = (answer: (...layout: number[]) => void) => answer(0, 64, 375, 40);
  const views = {
    // Nothing is laid out here, so lists can't know which rows are near, nor that their end is.
    FlatList({ onEndReached, onScroll, ...props }: Partial<FlatListProps<unknown>>) {
      const scroll = (event: ScrollEvent) => {
        const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
        onScroll?.(event);
        if (contentOffset.y + layoutMeasurement.height >= contentSize.height) onEndReached?.({ distanceFromEnd: 0 });
      };
      return createElement(actual.FlatList, { ...props, onScroll: scroll, initialNumToRender: 10_000 });
    },
    Modal(props: { visible?: boolean; onShow?: () => void }) {
      const { visible = true, onShow } = props;
      useBackKey(props);
      useEffect(() => {
        if (visible) onShow?.();
      }, [visible]);
      return createElement(actual.Modal, props);
    },
  };
  return Object.create(actual, Object.getOwnPropertyDescriptors({ ...system, ...views }));
});
jest.mock('react-native/Libraries/Utilities/Platform', () => {
  const { Platform } = jest.requireActual('../simulator/system');
  return { __esModule: true, default: Platform };
});
// Animations run on the fake clock, and what they end with happens when they end.
jest.mock('react-native/src/private/animated/NativeAnimatedHelper', () => {
  const { default: helper } = jest.requireActual('react-native/src/private/animated/NativeAnimatedHelper');
  return { __esModule: true, default: { ...helper, shouldUseNativeDriver: () => false } };
});
