import { getLocales } from 'expo-localization';

const DIRECTION_KEY = 'layoutDirection';

function storedDirection(): string | null {
  try {
    return globalThis.localStorage?.getItem(DIRECTION_KEY) ?? null;
  } catch {
    return null;
  }
}

export const isRightToLeft: boolean = (storedDirection() ?? getLocales()[0].textDirection) === 'rtl';

if (typeof document !== 'undefined') {
  document.documentElement.dir = isRightToLeft ? 'rtl' : 'ltr';
}

export function setRightToLeftForNextStart(rightToLeft: boolean): boolean {
  const direction = rightToLeft ? 'rtl' : 'ltr';
  try {
    globalThis.localStorage?.setItem(DIRECTION_KEY, direction);
  } catch {
    // Storage is unavailable in private windows and when the quota is exceeded.
  }
  return storedDirection() === direction;
}
