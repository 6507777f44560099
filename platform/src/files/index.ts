import { applicationId } from 'expo-application';
import * as FileSystem from 'expo-file-system/legacy';

import type { CacheFiles } from './types';

export type { CacheFiles, DownloadProgress } from './types';

const toUri = (path: string) => `file://${encodeURI(path).replace(/[?#]/g, encodeURIComponent)}`;

/** Undefined in a browser, which has a cache of its own. */
export const cacheFiles: CacheFiles | undefined = {
  directory: () => decodeURI(FileSystem.cacheDirectory ?? '').replace(/^file:\/\//, '') + applicationId,
  exists: async (path) => (await FileSystem.getInfoAsync(toUri(path))).exists,
  makeDirectory: (path) => FileSystem.makeDirectoryAsync(toUri(path), { intermediates: true }),
  async download(url, path, onProgress) {
    const result = await FileSystem.createDownloadResumable(url, toUri(path), {}, (progress) =>
      onProgress({
        bytesWritten: progress.totalBytesWritten,
        contentLength: progress.totalBytesExpectedToWrite,
      }),
    ).downloadAsync();
    if (!result) throw new Error('The download was cancelled.');
    return result.status;
  },
  move: (from, to) => FileSystem.moveAsync({ from: toUri(from), to: toUri(to) }),
  remove: (path) => FileSystem.deleteAsync(toUri(path), { idempotent: true }),
};

/** Fills the browser's own cache; there is none on phones. */
export async function warmBrowserCache(_url: string): Promise<void> {}
