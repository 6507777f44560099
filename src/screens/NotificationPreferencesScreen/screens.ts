import type { ScreenName } from '#/constants/AppConstantsIndex';

import { lazyScreen } from '../lazyScreen';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    NOTIFICATION_PREFERENCES_MODAL: { referrerScreen?: ScreenName; shouldScrollTo?: 'top' };
  }
}

export const NotificationPreferencesScreen = lazyScreen(
  () => import('./NotificationPreferencesScreen'),
  'NotificationPreferencesScreen',
);
