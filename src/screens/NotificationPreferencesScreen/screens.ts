import type { ScreenName } from '#/constants/AppConstantsIndex';

import { placeholderScreen } from '../PlaceholderScreen';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    NOTIFICATION_PREFERENCES_MODAL: { referrerScreen?: ScreenName; shouldScrollTo?: 'top' };
  }
}

export const NotificationPreferencesScreen = placeholderScreen('NotificationPreferencesScreen');
