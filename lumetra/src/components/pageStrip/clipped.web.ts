import type { ViewStyle } from 'react-native';

/** What is merely hidden still scrolls: to a control that gets the focus while its page is on the way in. */
export const CLIPPED = { overflow: 'clip' } as object as ViewStyle;
