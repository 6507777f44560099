import type { TextStyle } from 'react-native';

/** Phones turn left and right around by themselves in a right-to-left layout. */
export const toReadingDirection = (textAlign: TextStyle['textAlign']): TextStyle['textAlign'] => textAlign;

/** Reads a text in the direction of its own letters, and leaves it at its side of the screen. */
export const OWN_DIRECTION: TextStyle = { writingDirection: 'auto' };
