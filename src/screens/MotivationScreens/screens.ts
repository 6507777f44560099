import type { ScreenName } from '#/constants/AppConstantsIndex';
import type { QuoteKey } from '#/services/motivation/AffirmationTitles';

import { lazyScreen } from '../lazyScreen';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    MOTIVATION_SHARE_SCREEN: { motivationTitle: QuoteKey; referrerScreen: ScreenName };
  }
}

export const ChangeThemeScreen = lazyScreen(() => import('./themes/ChangeThemeScreen'));
export const MotivationCarousel = lazyScreen(() => import('./carousel/MotivationCarouselScreen'));
export const MotivationPreferencesScreen = lazyScreen(() => import('./MotivationPreferencesScreen'));
export const ShareMotivationScreen = lazyScreen(() => import('./share/ShareMotivationScreen'));
