import type { TextStyle } from 'react-native';

/** Phones swap left and right automatically in right-to-left layouts. */
export const toReadingDirection = (textAlign: TextStyle['textAlign']): TextStyle['textAlign'] => textAlign;

/** Takes the text's direction from its content and keeps its alignment. */
export const OWN_DIRECTION: TextStyle = { writingDirection: 'auto' };
