import type { CacheFiles } from './types';

export type { CacheFiles, DownloadProgress } from './types';

export const cacheFiles: CacheFiles | undefined = undefined;

/** Prefetches a file into the browser cache. */
export async function warmBrowserCache(url: string): Promise<void> {
  const response = await fetch(url, { mode: 'no-cors' });
  await response.blob();
}
