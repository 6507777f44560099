import { scaleHeight, scaleWidth } from '../../../scaling';

export const DefaultAppReleaseDate = new Date('2021-10-01');

export const TOOLTIP_WIDTH = scaleWidth(52);
export const TOOLTIP_HEIGHT = scaleWidth(30);

/** Big marks on the ruler, each with a label. */
export const MAIN_RULLER_INDICATOR_COUNT = 5;
/** Small marks between two big ones. */
export const SUB_RULLER_INDICATOR_COUNT = 4;
/** From the top of the frame to the first mark. */
export const RULER_INDICATOR_TOP = scaleHeight(7);
export const SVG_LINE_HEIGHT = scaleHeight(2);

export const RULER_CONTAINER_WIDTH_WITH_WEIGHT_TYPE = scaleWidth(45);
export const RULER_CONTAINER_WIDTH_WITHOUT_WEIGHT_TYPE = scaleWidth(35);

export enum WeightLabelVariant {
  CurrentWeight,
  AverageWeight,
}
