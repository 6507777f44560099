import type { ServerOptions } from './index';
import { localAddress } from './localAddress';

const TIMEOUT_MS = 2000;

/** Whether an Orlenta answers where these settings let one listen. */
export async function isRunning({ host, port }: Pick<ServerOptions, 'host' | 'port'>): Promise<boolean> {
  try {
    const response = await fetch(`${localAddress(host, port)}/health`, {
      signal: AbortSignal.timeout(TIMEOUT_MS),
    });
    return ((await response.json()) as { status?: string }).status === 'ok';
  } catch {
    return false;
  }
}
