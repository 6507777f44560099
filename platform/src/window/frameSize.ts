export interface Size {
  width: number;
  height: number;
}

export const FRAME = { width: 430, height: 932 };
/** No phone is wider when it is held upright, and no tablet is narrower. */
const MAX_PHONE_WIDTH = 550;
/** Firefox gives the size of the screen in the larger units of a zoomed page. No phone is that narrow. */
const MIN_PHONE_WIDTH = 280;
/** What the bars of a browser leave of an upright phone. */
const PAGE_SHARE = 0.8;

export function isSidewaysPhone(page: Size, screen: Size): boolean {
  const short = Math.min(screen.width, screen.height);
  return page.width > page.height && short >= MIN_PHONE_WIDTH && short < MAX_PHONE_WIDTH;
}

/**
 * The size for which the lengths are computed: that of the whole page on a phone, and of a centred frame elsewhere. A
 * phone that is held sideways counts as upright: it can be turned at any time, and upright lengths fit both ways.
 */
export function frameSize(page: Size, screen: Size): Size {
  const [short, long] = [screen.width, screen.height].sort((a, b) => a - b) as [number, number];
  const { width, height } = isSidewaysPhone(page, screen)
    ? { width: short, height: long * PAGE_SHARE }
    : page;
  return { width: Math.min(width, FRAME.width), height: Math.min(height, FRAME.height) };
}

/**
 * The same for the installed app, which fills the window of every phone. A phone shows it upright, but may load the code
 * for a reminder while it lies on its side.
 */
export function appFrameSize(window: Size): Size {
  const [short, long] = [window.width, window.height].sort((a, b) => a - b) as [number, number];
  return short < MAX_PHONE_WIDTH
    ? { width: short, height: long }
    : { width: FRAME.width, height: Math.min(window.height, FRAME.height) };
}
