import { servedFrom } from '../servedFrom';

const PROBE_TIMEOUT_MS = 4000;

/** A device without internet can still reach a back end in its own network, so its "offline" is checked. */
export async function isServerReachable(): Promise<boolean> {
  const timeout = new AbortController();
  const timer = setTimeout(() => timeout.abort(), PROBE_TIMEOUT_MS);
  try {
    await fetch(servedFrom, { method: 'HEAD', cache: 'no-store', signal: timeout.signal });
    return true;
  } catch {
    return false;
  } finally {
    clearTimeout(timer);
  }
}
