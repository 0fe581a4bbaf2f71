import { Dimensions } from 'react-native';

/** The window's size when the app started. */
export const screen = Dimensions.get('window');
