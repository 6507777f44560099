/** The splash screen is part of the HTML page, so it is visible before this code runs. */
export function keepBootSplash(): void {}

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** Removes the HTML splash screen once the app's identical one has rendered beneath it, to avoid a flicker. */
export async function hideBootSplash(): Promise<void> {
  const splash = typeof document === 'undefined' ? null : document.getElementById('boot-splash');
  if (!splash) return;
  await nextFrame();
  const pictures = Array.from(document.querySelectorAll<HTMLImageElement>('#root img'));
  await Promise.all(pictures.map((picture) => picture.decode().catch(() => {})));
  await nextFrame();
  splash.remove();
}

/** Browser tests can skip the splash animation. Only test builds honour this. */
export const isSplashAnimationSkipped = (): boolean =>
  !!process.env.EXPO_PUBLIC_ENVIRONMENT?.endsWith('_DEV') && localStorage.getItem('skipSplash') !== null;
