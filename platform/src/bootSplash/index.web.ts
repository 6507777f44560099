const FADE = 200;

/** The page carries its splash in the HTML; it is there before any of this code. */
export function keepBootSplash(): void {}

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** Fades the splash of the page once the pictures below it can be drawn, so that nothing flashes. */
export async function hideBootSplash(): Promise<void> {
  const splash = typeof document === 'undefined' ? null : document.getElementById('boot-splash');
  if (!splash) return;
  const pictures = Array.from(document.querySelectorAll<HTMLImageElement>('#root img'));
  await Promise.all(pictures.map((picture) => picture.decode().catch(() => {})));
  await nextFrame();
  await splash.animate({ opacity: 0 }, { duration: FADE, fill: 'forwards' }).finished;
  splash.remove();
}
