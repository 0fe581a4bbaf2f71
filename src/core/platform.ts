import { Platform } from 'react-native';
import { windowInsets as insets } from './windowInsets';

const { OS, Version } = Platform;

export const isIOS = OS === 'ios';
export const isAndroid = OS === 'android';
export const systemName = isIOS ? 'ios' : 'android';
/** Android's API level; 0 on iOS. */
export const androidVersion = isAndroid ? Number(Version) : 0;

/** Whether the screen has a home indicator below the app's own bars. */
export const isIphoneX = isIOS && insets.bottom > 0;
export const STATUSBAR_HEIGHT = insets.top;
export const FIXED_STATUSBAR_HEIGHT = insets.top;
export const BOTTOM_INSET = insets.bottom;
export const TABBAR_HEIGHT = 49 + insets.bottom;

/** The running platform's styles, with the common ones over them. */
export function multiStyle<T extends object>(styles: { ios?: T; android?: T; common?: T }): T {
  return { ...(isIOS ? styles.ios : styles.android), ...styles.common } as T;
}

/** Marks a control for automated tests. */
export function testLabel(id: string) {
  return isIOS ? { testID: id } : { accessibilityLabel: id };
}

export const appScheme = () => (isIOS ? 'x-com-quorvane-ios://' : 'x-com-quorvane-adr://client/');
