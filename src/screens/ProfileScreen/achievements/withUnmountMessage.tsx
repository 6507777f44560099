import { LumetraPubSub } from '@orlenta/lumetra';
import { useEffect, useEffectEvent } from 'react';

import { useQelRoute } from '#/hooks';
import { BadgeEarnedScreenUnmountedPubSubData } from '#/messages';

import type { lazyScreen } from '../../lazyScreen';

/** Wraps the lazy screen from outside, so that the pop-up queue also goes on when the screen's code failed to load. */
export function withUnmountMessage(Screen: ReturnType<typeof lazyScreen>) {
  function BadgeEarnedRoute() {
    const referrerScreen = useQelRoute<'BADGE_EARNED'>().params?.referrerScreen;
    const announce = useEffectEvent(() =>
      LumetraPubSub.publish(new BadgeEarnedScreenUnmountedPubSubData({ referrerScreen })),
    );
    useEffect(() => () => void announce(), []);
    return <Screen />;
  }
  return Object.assign(BadgeEarnedRoute, { preload: Screen.preload });
}
