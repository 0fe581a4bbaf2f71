import type { ComponentProps } from 'react';
import { FlatList as WebFlatList, Modal as WebModal } from 'react-native-web';
import { useBackKey } from './useBackKey';

/** What `react-native` is for the client in the browser: the web's own, and the parts that speak with the phone. */
export * from 'react-native-web';
export { requireNativeComponent } from './nativeViews';
export {
  ActionSheetIOS,
  Alert,
  BackHandler,
  DeviceEventEmitter,
  Linking,
  NativeModules,
  Platform,
  ToastAndroid,
} from './system';

/** The web's list does not tell of drags. */
export function FlatList({ onScrollBeginDrag, ...rest }: ComponentProps<typeof WebFlatList>) {
  const dragged: object = { onTouchMove: onScrollBeginDrag, onWheel: onScrollBeginDrag };
  return <WebFlatList {...rest} {...dragged} />;
}

export function Modal(props: ComponentProps<typeof WebModal>) {
  useBackKey(props);
  return <WebModal {...props} />;
}
