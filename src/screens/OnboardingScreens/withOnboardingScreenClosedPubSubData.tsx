import { LumetraPubSub } from '@orlenta/lumetra';
import { type ComponentType, useEffect } from 'react';

import type { ScreenName } from '#/constants/AppConstantsIndex';
import { OnboardingScreenClosedPubSubData } from '#/messages';

/** A screen that opens over the pager and, when it goes, tells the page below. */
export function withOnboardingScreenClosedPubSubData(Screen: ComponentType, route: ScreenName) {
  return function ScreenOverPager() {
    useEffect(() => () => void LumetraPubSub.publishSync(new OnboardingScreenClosedPubSubData(route)), []);
    return <Screen />;
  };
}
