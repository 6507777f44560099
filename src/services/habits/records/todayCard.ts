import { scaleWidth } from '@orlenta/lumetra';

/** The width of a swipe action button. */
export const BUTTON_WIDTH = scaleWidth(64);
export const SPACE_BETWEEN_BUTTONS = scaleWidth(8);
