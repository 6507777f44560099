import { IS_RTL } from '#/constants/AppConstantsIndex';

/** A clockwise tilt, which is reversed in a right-to-left layout. */
export const tilted = (degrees: number) => ({
  transform: [{ rotate: `${IS_RTL ? -degrees : degrees}deg` }],
});
