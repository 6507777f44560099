import type { ViewStyle } from 'react-native';

import { IS_RTL } from '#/constants/AppConstantsIndex';

/** Style of a picture that follows the reading direction. */
export const MIRRORED_IN_RTL = { transform: [{ scaleX: IS_RTL ? -1 : 1 }] } satisfies ViewStyle;

/** A clockwise tilt, which is reversed in a right-to-left layout. */
export const tilted = (degrees: number): ViewStyle => ({
  transform: [{ rotate: `${IS_RTL ? -degrees : degrees}deg` }],
});
