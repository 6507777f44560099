/** The page carries its splash in the HTML; it is there before any of this code. */
export function keepBootSplash(): void {}

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** Takes the page's splash away once the same pictures stand below it, so that nobody sees the change. */
export async function hideBootSplash(): Promise<void> {
  const splash = typeof document === 'undefined' ? null : document.getElementById('boot-splash');
  if (!splash) return;
  await nextFrame();
  const pictures = Array.from(document.querySelectorAll<HTMLImageElement>('#root img'));
  await Promise.all(pictures.map((picture) => picture.decode().catch(() => {})));
  await nextFrame();
  splash.remove();
}

/** Browser tests switch the splash's animation off. Only test builds obey. */
export const isSplashAnimationSkipped = (): boolean =>
  !!process.env.EXPO_PUBLIC_ENVIRONMENT?.endsWith('_DEV') && localStorage.getItem('skipSplash') !== null;
