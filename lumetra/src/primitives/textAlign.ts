import type { TextStyle } from 'react-native';

/** Phones turn left and right around by themselves in a right-to-left layout. */
export const toReadingDirection = (textAlign: TextStyle['textAlign']): TextStyle['textAlign'] => textAlign;
