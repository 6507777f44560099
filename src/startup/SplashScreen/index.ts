import { IS_ANDROID } from '#/constants/AppConstantsIndex';

import { AndroidSplashScreen } from './AndroidSplashScreen';
import { IosSplashScreen } from './IosSplashScreen';

export const SplashScreen = IS_ANDROID ? AndroidSplashScreen : IosSplashScreen;
