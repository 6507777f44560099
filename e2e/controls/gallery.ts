import type { Locator, Page } from '@playwright/test';

/** A page that shows controls of the design system in all their states. */
export const openGallery = (page: Page, name: string) => page.goto(`/gallery/?page=${name}`);

/** The gallery is not a test build, so only the user agent chooses its system. */
export const USER_AGENTS = { android: 'Mozilla/5.0 (Linux; Android 13)', ios: 'Mozilla/5.0 (iPhone)' };

interface Drag {
  /** Pixels to the right and down. */
  x?: number;
  y?: number;
  /** How the movement is split: few steps make a fling. */
  steps?: number;
  /** Where in the element the drag begins, from its top left corner; its middle by default. */
  from?: { x: number; y: number };
  /** What happens while the finger is down. */
  halfway?: () => Promise<unknown>;
}

async function pathOf(element: Locator, { x = 0, y = 0, steps = 10, from }: Drag) {
  const box = (await element.boundingBox())!;
  const start = from
    ? { x: box.x + from.x, y: box.y + from.y }
    : { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  return Array.from({ length: steps + 1 }, (_, step) => ({
    x: start.x + (x * step) / steps,
    y: start.y + (y * step) / steps,
  }));
}

/** Moves a finger over the screen, as a person would: the browser may take the touch for scrolling. */
export async function dragByTouch(element: Locator, drag: Drag): Promise<void> {
  const page = element.page();
  const browser = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', touchPoints: { x: number; y: number }[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints });

  const [start, ...moves] = await pathOf(element, drag);
  await touch('touchStart', [start!]);
  for (const [index, point] of moves.entries()) {
    if (index === Math.floor(moves.length / 2)) await drag.halfway?.();
    await touch('touchMove', [point]);
  }
  await touch('touchEnd', []);
  await browser.detach();
}

export async function dragByMouse(element: Locator, drag: Drag): Promise<void> {
  const { mouse } = element.page();
  const [start, ...moves] = await pathOf(element, drag);
  await mouse.move(start!.x, start!.y);
  await mouse.down();
  for (const { x, y } of moves) await mouse.move(x, y);
  await mouse.up();
}

/** How far down the page the middle of each element is. */
export const middlesOf = (elements: Locator): Promise<number[]> =>
  elements.evaluateAll((all) =>
    all.map((element) => element.getBoundingClientRect()).map(({ top, height }) => top + height / 2),
  );
