import type { ViewStyle } from 'react-native';

/** Hides what lies beside the page in view. */
export const CLIPPED: ViewStyle = { overflow: 'hidden' };
