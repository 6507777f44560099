import type { ViewStyle } from 'react-native';

import { IS_RTL } from '#/constants/AppConstantsIndex';

/** The style of a picture that faces the reading direction. */
export const mirroredInRtl: ViewStyle = IS_RTL ? { transform: [{ scaleX: -1 }] } : {};
