import { scaleWidth } from '@orlenta/lumetra';

/** Of the buttons that a swipe uncovers. */
export const BUTTON_WIDTH = scaleWidth(64);
export const SPACE_BETWEEN_BUTTONS = scaleWidth(8);
