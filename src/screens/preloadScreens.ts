import { sleep } from '@orlenta/lumetra';

import { useAppStore } from '#/stores';

import * as Registry from './registry';

const PAUSE_MS = 200;

async function preloadAll(): Promise<void> {
  // Behind the largest button of the first screen.
  await Registry.LoggingMainScreen.preload();
  // The offline screen cannot download its own picture.
  await import('#/assets/illustrations/ConnectionLost').catch(() => {});
  const tabs = [
    // Follows a quick sign-in.
    Registry.TodayScreen,
    Registry.CalendarScreen,
    Registry.DiscoverScreen,
    Registry.ProfileScreen,
  ];
  const lazyScreens = Object.values(Registry).filter((screen) => 'preload' in screen);
  for (const screen of new Set([...tabs, ...lazyScreens])) {
    await sleep(PAUSE_MS);
    await screen.preload();
  }
}

let isAsked = false;

/** Fetches the code of the other screens once the first one is shown, so that they open at once, also offline. */
export function preloadScreens(): void {
  if (isAsked) return;
  isAsked = true;
  const end = useAppStore.subscribe(
    (state) => state.isSplashClosed,
    () => {
      end();
      void preloadAll();
    },
  );
}
