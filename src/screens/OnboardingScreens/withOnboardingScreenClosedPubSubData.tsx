import { LumetraPubSub } from '@orlenta/lumetra';
import { type ComponentType, useEffect } from 'react';

import type { ScreenName } from '#/constants/AppConstantsIndex';
import { OnboardingScreenClosedPubSubData } from '#/messages';

/** Wraps a hand-off screen so that it publishes the closed message when it unmounts. */
export function withOnboardingScreenClosedPubSubData(Screen: ComponentType, route: ScreenName) {
  return function WithClosedMessage() {
    useEffect(() => () => void LumetraPubSub.publishSync(new OnboardingScreenClosedPubSubData(route)), []);
    return <Screen />;
  };
}
