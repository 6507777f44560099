import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** Keeps the native splash screen visible until the app has rendered its own. */
export function keepBootSplash(): void {
  setOptions({ fade: true, duration: 200 });
  void preventAutoHideAsync().catch(() => {});
}

/** Resolves when the native splash screen is hidden, or when there is none. */
export async function hideBootSplash(): Promise<void> {
  await hideAsync().catch(() => {});
}

/** Only a browser can fail to download what the first screen needs. */
export const offerReload = (): boolean => false;

export const isSplashAnimationSkipped = (): boolean => false;
