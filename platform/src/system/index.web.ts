import type { SystemName } from './index';

/** A browser counts as Android 13, and as iOS on an iPhone or iPad. Test builds choose with `?os=ios`. */
function systemOfBrowser(): SystemName {
  if (typeof window === 'undefined') return 'android';
  const isTestBuild = process.env.EXPO_PUBLIC_ENVIRONMENT?.endsWith('_DEV') ?? false;
  const asked = isTestBuild && new URLSearchParams(window.location.search).get('os');
  if (asked === 'ios' || asked === 'android') return asked;
  return /iPhone|iPad|iPod/.test(window.navigator.userAgent) ? 'ios' : 'android';
}

export const systemName: SystemName = systemOfBrowser();
export const androidApiLevel = systemName === 'android' ? 33 : 0;
