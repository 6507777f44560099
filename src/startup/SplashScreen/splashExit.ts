import { LumetraPubSub } from '@orlenta/lumetra';
import { isSplashAnimationSkipped } from '@orlenta/platform';
import { useReducedMotion } from 'react-native-reanimated';

import { SplashScreenClosePubSubData } from '#/messages';
import { useAppStore } from '#/stores';

import { GLARE_TIME } from './Glare';

/** Between the end of the glare and the end of the wordmark. */
export const WORDMARK_DELAY = 200;

/** Who asked the device for less motion sees no glare, and waits for none. */
export const useGlareTime = (): number => (useReducedMotion() || isSplashAnimationSkipped() ? 0 : GLARE_TIME);

export function announceSplashClosed(): void {
  LumetraPubSub.publish(new SplashScreenClosePubSubData());
  useAppStore.setState({ isSplashClosed: true });
}

/** Calls each function after its time. Returns what takes back those that are still to come. */
export function schedule(...calls: [time: number, call: () => void][]): () => void {
  const timers = calls.map(([time, call]) => setTimeout(call, time));
  return () => timers.forEach(clearTimeout);
}
