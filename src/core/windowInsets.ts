import { initialWindowMetrics } from 'react-native-safe-area-context';

/** How much of the window the system's bars cover, as it was when the app started. */
export const windowInsets = { top: 0, bottom: 0, left: 0, right: 0, ...initialWindowMetrics?.insets };
