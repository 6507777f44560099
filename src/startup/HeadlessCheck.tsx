import { LumetraPubSub } from '@orlenta/lumetra';
import { nativeStartTime } from '@orlenta/platform';
import { useEffect } from 'react';

import { AppStartedPubSubData } from '#/messages';

import { AppBootstapper } from './AppBootstapper';

interface HeadlessCheckProps {
  /** The system started the app for work in the background. */
  isHeadless?: boolean;
  /** Milliseconds since the epoch; 0 when nobody knows. */
  nativeStartTimestamp?: number;
}

const startedAt = nativeStartTime();

/** Root of the app. Draws nothing, and starts nothing, without a user in front of it. */
export function HeadlessCheck({ isHeadless = false, nativeStartTimestamp = startedAt }: HeadlessCheckProps) {
  useEffect(() => {
    if (isHeadless) return;
    LumetraPubSub.publishSync(
      new AppStartedPubSubData({ nativeStartTimestamp, jsStartTimestamp: Date.now() }),
    );
  }, [isHeadless, nativeStartTimestamp]);

  return isHeadless ? null : <AppBootstapper />;
}
