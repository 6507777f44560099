import type { ViewStyle } from 'react-native';

/** With `overflow: hidden` the browser would still scroll to a control that gets the focus while its page slides in. */
export const CLIPPED = { overflow: 'clip' } as object as ViewStyle;
