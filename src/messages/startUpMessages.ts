import { messageOf } from '@orlenta/lumetra';

import { type NavigationStackName, PubSubToken } from '#/constants/AppConstantsIndex';

export interface AppStartTimes {
  /** Milliseconds since the epoch; 0 when the platform gave none. */
  nativeStartTimestamp: number;
  jsStartTimestamp: number;
}

export class AppStartedPubSubData extends messageOf<AppStartTimes>(PubSubToken.APP_STARTED) {}
/** Published after a failed initialisation too, because the app is shown in both cases. */
export class ServicesInitializedPubSubData extends messageOf(PubSubToken.SERVICES_INITIALIZED) {}
export class SplashScreenClosePubSubData extends messageOf(PubSubToken.SPLASH_SCREEN_CLOSE) {}
export class InternetConnectionErrorScreenDisplayedPubSubData extends messageOf(
  PubSubToken.INTERNET_CONNECTION_ERROR_SCREEN_DISPLAYED,
) {}

export class NavigationStackUpdatedPubSubData extends messageOf<{ stack: NavigationStackName }>(
  PubSubToken.NAVIGATION_STACK_UPDATED,
) {}
/** The open tab was pressed again. */
export class TabButtonPressedInTabPubSubData extends messageOf(PubSubToken.TAB_BUTTON_PRESSED) {}
