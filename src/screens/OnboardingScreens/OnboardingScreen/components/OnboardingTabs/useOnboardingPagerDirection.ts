import { LumetraPubSub } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';

import { PubSubToken } from '#/constants/AppConstantsIndex';
import type { OnboardingPagerDirectionChangedPubSubData } from '#/messages';

/** Where the pager last went since the page exists. */
export function useOnboardingPagerDirection(): 'forward' | 'backward' {
  const [direction, setDirection] = useState<'forward' | 'backward'>('forward');

  useEffect(() => {
    const onDirectionChanged = (_topic: string, { data }: OnboardingPagerDirectionChangedPubSubData) => {
      if (data) setDirection(data.direction);
    };
    LumetraPubSub.subscribe(PubSubToken.ONBOARDING_PAGER_DIRECTION_CHANGED, onDirectionChanged);
    return () => LumetraPubSub.unsubscribe(onDirectionChanged);
  }, []);

  return direction;
}
