import { Dimensions } from 'react-native';

/** Size of the window that the app draws in, in layout units. */
export const appWindow: { width: number; height: number } = Dimensions.get('window');
