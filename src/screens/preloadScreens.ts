import { sleep } from '@orlenta/lumetra';

import { useAppStore } from '#/stores';

import * as Registry from './registry';

const PAUSE = 200;

async function preloadAll(): Promise<void> {
  // Behind the largest button of the first screen.
  await Registry.LoggingMainScreen.preload();
  // When its screen shows, nothing can be fetched any more.
  await import('#/assets/illustrations/ConnectionLost').catch(() => {});
  for (const screen of Object.values(Registry)) {
    if (!('preload' in screen)) continue;
    await sleep(PAUSE);
    await screen.preload();
  }
}

let isAsked = false;

/** Fetches the code of the other screens once the first one stands, so that they open at once, also offline. */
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
