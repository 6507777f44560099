import { useAppStore } from '#/stores';

/** Resolves when the splash has closed. Translations are loaded by then, and downloads no longer delay the start. */
export function afterFirstScreen(): Promise<void> {
  return new Promise((resolve) => {
    if (useAppStore.getState().isSplashClosed) return resolve();
    const unsubscribe = useAppStore.subscribe(({ isSplashClosed }) => {
      if (!isSplashClosed) return;
      unsubscribe();
      resolve();
    });
  });
}
