import { scaleHeight, scaleWidth } from '../../../scaling';
import {
  RULER_CONTAINER_WIDTH_WITH_WEIGHT_TYPE,
  RULER_CONTAINER_WIDTH_WITHOUT_WEIGHT_TYPE,
} from './constants';

export const FRAME_WIDTH = scaleWidth(295);
/** The top margins that the card gives its two layers. */
export const FRAME_TOP = scaleWidth(12);
export const DRAWING_TOP = scaleWidth(15);
/** Room above and below the drawing, so that markers at its edges are not cut. */
export const HEADROOM = scaleHeight(15);
export const BIG_MARK_HEIGHT = scaleWidth(2);
export const GOAL_LINE_HEIGHT = scaleWidth(2);

export const getRulerWidth = (showsUnit?: boolean): number =>
  showsUnit ? RULER_CONTAINER_WIDTH_WITH_WEIGHT_TYPE : RULER_CONTAINER_WIDTH_WITHOUT_WEIGHT_TYPE;
