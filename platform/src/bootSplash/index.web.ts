/** The splash screen is part of the HTML page, so it is visible before this code runs. */
export function keepBootSplash(): void {}

const PICTURE_TIMEOUT_MS = 3_000;

let hiddenSplash: HTMLElement | undefined;

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** Removes the HTML splash screen once the app's identical one has rendered beneath it, to avoid a flicker. */
export async function hideBootSplash(): Promise<void> {
  const splash = typeof document === 'undefined' ? null : document.getElementById('boot-splash');
  if (!splash) return;
  await nextFrame();
  const pictures = Array.from(document.querySelectorAll<HTMLImageElement>('#root img'));
  await Promise.race([
    Promise.allSettled(pictures.map((picture) => picture.decode())),
    new Promise((resolve) => setTimeout(resolve, PICTURE_TIMEOUT_MS)),
  ]);
  await nextFrame();
  splash.remove();
  hiddenSplash = splash;
}

/**
 * Shows the HTML splash screen again, with its button that reloads the page. For a start that cannot draw any screen;
 * returns false where there is no such button.
 */
export function offerReload(): boolean {
  if (!hiddenSplash) return false;
  hiddenSplash.classList.add('failed');
  document.getElementById('phone')?.append(hiddenSplash);
  return true;
}

/** Browser tests can skip the splash animation. Only test builds honour this. */
export const isSplashAnimationSkipped = (): boolean =>
  !!process.env.EXPO_PUBLIC_ENVIRONMENT?.endsWith('_DEV') && localStorage.getItem('skipSplash') !== null;
