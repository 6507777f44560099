import type { CacheFiles } from './types';

export type { CacheFiles, DownloadProgress } from './types';

export const cacheFiles: CacheFiles | undefined = undefined;

/** Downloads a file so that the browser has it at hand when it is shown. */
export async function warmBrowserCache(url: string): Promise<void> {
  const response = await fetch(url, { mode: 'no-cors' });
  await response.blob();
}
