import type { ComponentProps } from 'react';
import {
  TextInput,
  FlatList as WebFlatList,
  Image as WebImage,
  Modal as WebModal,
  StyleSheet as WebStyleSheet,
} from 'react-native-web';
import { drawingFor } from './drawing';
import { useBackKey } from './useBackKey';

/** What `react-native` is for the client in the browser: the web's own, and the parts that speak with the phone. */
export * from 'react-native-web';
export { requireNativeComponent } from './nativeViews';
export { RefreshControl } from './RefreshControl';
export {
  ActionSheetIOS,
  Alert,
  BackHandler,
  DeviceEventEmitter,
  Keyboard,
  Linking,
  NativeModules,
  Platform,
  ToastAndroid,
} from './system';

/** The web calls it something else. */
Object.assign(TextInput.State, { currentlyFocusedInput: TextInput.State.currentlyFocusedField });

/** The web draws no Android shadows. */
function withShadow(style: { elevation?: number }) {
  const { elevation = 0 } = style;
  return phone.os === 'android' && elevation
    ? { boxShadow: `0 ${elevation / 2}px ${elevation}px #0003`, ...style }
    : style;
}

export const StyleSheet = {
  ...WebStyleSheet,
  create: (styles: Record<string, object>) =>
    WebStyleSheet.create(Object.fromEntries(Object.entries(styles).map(([name, style]) => [name, withShadow(style)]))),
};

/** The web's list does not tell of drags. */
export function FlatList({ onScrollBeginDrag, ...rest }: ComponentProps<typeof WebFlatList>) {
  const dragged: object = { onTouchMove: onScrollBeginDrag, onWheel: onScrollBeginDrag };
  return <WebFlatList {...rest} {...dragged} />;
}

export function Modal(props: ComponentProps<typeof WebModal>) {
  useBackKey(props);
  return <WebModal {...props} />;
}

function drawn(source: ComponentProps<typeof WebImage>['source']) {
  const { uri = '' } = Object(source) as { uri?: string };
  const drawing = drawingFor(uri);
  return drawing ? { uri: drawing } : source;
}

export const Image = Object.assign(
  (props: ComponentProps<typeof WebImage>) => <WebImage {...props} source={drawn(props.source)} />,
  WebImage,
);
