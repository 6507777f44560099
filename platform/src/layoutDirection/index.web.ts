const DIRECTION_KEY = 'layoutDirection';

function storedDirection(): string | null {
  try {
    return globalThis.localStorage?.getItem(DIRECTION_KEY) ?? null;
  } catch {
    return null;
  }
}

export const isRightToLeft: boolean = storedDirection() === 'rtl';

if (typeof document !== 'undefined') {
  document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';
}

export function setRightToLeftForNextStart(rightToLeft: boolean): void {
  try {
    globalThis.localStorage?.setItem(DIRECTION_KEY, rightToLeft ? 'rtl' : 'ltr');
  } catch {
    // Without storage the next start falls back to left to right.
  }
}
