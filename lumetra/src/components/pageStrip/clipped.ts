import type { ViewStyle } from 'react-native';

/** Clips the pages beside the visible one. */
export const CLIPPED: ViewStyle = { overflow: 'hidden' };
