import { hideAsync, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

/** Keeps the picture that the system shows at launch until the app has drawn its own. */
export function keepBootSplash(): void {
  setOptions({ fade: true, duration: 200 });
  void preventAutoHideAsync().catch(() => {});
}

/** Resolves when the picture is gone, or when the system says that there is none. */
export async function hideBootSplash(): Promise<void> {
  await hideAsync().catch(() => {});
}

export const isSplashAnimationSkipped = (): boolean => false;
