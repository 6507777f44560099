import { LumetraPubSub } from '@orlenta/lumetra';
import { isSplashAnimationSkipped } from '@orlenta/platform';
import { useReducedMotion } from 'react-native-reanimated';

import { SplashScreenClosePubSubData } from '#/messages';
import { useAppStore } from '#/stores';

import { GLARE_DURATION_MS } from './Glare';

/** How long the wordmark stays after the glare has ended. */
export const WORDMARK_DELAY_MS = 200;

/** The glare is skipped when the device is set to reduce motion. */
export const useGlareDurationMs = (): number =>
  useReducedMotion() || isSplashAnimationSkipped() ? 0 : GLARE_DURATION_MS;

export function announceSplashClosed(): void {
  LumetraPubSub.publish(new SplashScreenClosePubSubData());
  useAppStore.setState({ isSplashClosed: true });
}

/** Calls each function after its delay. Returns a function that cancels the pending calls. */
export function schedule(...calls: [time: number, call: () => void][]): () => void {
  const timers = calls.map(([time, call]) => setTimeout(call, time));
  return () => timers.forEach(clearTimeout);
}
