import { scaleHeight, scaleWidth } from '../../../scaling';

/** Thickness of a tick. */
export const SEGMENT_WIDTH = scaleWidth(1);
/** Gap after a tick. */
export const SEGMENT_SPACING = scaleWidth(14);
/** Distance from one entry to the next. */
export const SNAP_SEGMENT = SEGMENT_WIDTH + SEGMENT_SPACING;
/** Height of a long tick. */
export const STEP_HEIGHT = scaleHeight(32);
/** Height of a short tick. */
export const NORMAL_HEIGHT = scaleHeight(16);
