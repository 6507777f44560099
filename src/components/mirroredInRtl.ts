import { IS_RTL } from '#/constants/AppConstantsIndex';

/** The style of a picture that faces the reading direction. */
export const mirroredInRtl = IS_RTL ? { transform: [{ scaleX: -1 }] } : {};
