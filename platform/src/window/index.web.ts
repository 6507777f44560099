const FRAME_WIDTH = 430;
const FRAME_HEIGHT = 932;

function frameSize(): { width: number; height: number } {
  if (typeof window === 'undefined') return { width: 375, height: 812 };
  return {
    width: Math.min(window.innerWidth, FRAME_WIDTH),
    height: Math.min(window.innerHeight, FRAME_HEIGHT),
  };
}

/** Size of the phone frame: the whole window of a phone, a centred part of a wide one. */
export const appWindow = frameSize();

/** A page is loaded in its window. */
export const onOtherWindowWidth = (_listener: () => void) => (): void => {};
