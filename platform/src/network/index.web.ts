import { servedFrom } from '../servedFrom';
import type { NetworkState } from './types';

export type { NetworkState } from './types';

const PROBE_TIMEOUT = 4000;

/** A laptop without a network still reaches a back end that runs on itself, so the browser's "offline" is checked. */
async function answers(address: string): Promise<boolean> {
  try {
    await fetch(address, { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(PROBE_TIMEOUT) });
    return true;
  } catch {
    return false;
  }
}

export async function getNetworkState(): Promise<NetworkState> {
  if (typeof navigator === 'undefined' || navigator.onLine)
    return { isInternetReachable: true, type: 'UNKNOWN' };
  return { isInternetReachable: await answers(servedFrom), type: 'NONE' };
}

/** Returns the function that ends the subscription. */
export function onNetworkStateChange(listener: (state: NetworkState) => void): () => void {
  if (typeof window === 'undefined') return () => {};
  const report = () =>
    listener({ isInternetReachable: navigator.onLine, type: navigator.onLine ? 'UNKNOWN' : 'NONE' });
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
}
