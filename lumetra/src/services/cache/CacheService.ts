import { cacheFiles, systemName, warmBrowserCache } from '@orlenta/platform';

import { resolveService } from '../../container/LumetraDependencyContainer';

export interface DownloadReport {
  jobId: number;
  /** A whole number; 0 while the length of the file is unknown. */
  downloadPercentage: number;
}

/** Token "ICacheService": local copies of remote files. No operation throws. */
export interface ICacheService {
  getCacheDirectory(): string;
  /** The local path for a URL; undefined when the path would escape the cache directory. */
  generateLocalUrl(url: string): string | undefined;
  getFileExists(url: string): Promise<boolean>;
  /** Creates the directory that holds `path`. */
  createDirection(path: string): Promise<void>;
  /** The URI to display: the local copy, downloaded if needed, or else `fromUrl` itself. */
  getCachedUrl(fromUrl: string, onProgress?: (report: DownloadReport) => void): Promise<string>;
  clearCache(): Promise<void>;
}

const DOWNLOAD_TIMEOUT_MS = 15_000;

let lastJobId = 0;

function escapesDirectory(relativePath: string): boolean {
  let depth = 0;
  return relativePath.split('/').some((segment) => {
    if (segment === '..') depth -= 1;
    else if (segment !== '' && segment !== '.') depth += 1;
    return depth < 0;
  });
}

function withTimeout(work: Promise<void>): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('The download timed out.')), DOWNLOAD_TIMEOUT_MS);
    void work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

export class CacheService implements ICacheService {
  private readonly crashlytics = resolveService('ICrashlyticsService');
  private readonly cachePathPrefix = systemName === 'android' ? 'file://' : '';

  getCacheDirectory(): string {
    return cacheFiles?.directory() ?? '';
  }

  generateLocalUrl(url: string): string | undefined {
    const path = url
      .replace('http://', '')
      .replace('https://', '')
      .replace('www.', '')
      .replaceAll('%20', '_');
    return escapesDirectory(path) ? undefined : `${this.getCacheDirectory()}/${path}`;
  }

  async getFileExists(url: string): Promise<boolean> {
    const path = this.generateLocalUrl(url);
    if (path === undefined) return false;
    return (await this.attempt('isFileExists', async () => cacheFiles?.exists(path))) ?? false;
  }

  async createDirection(path: string): Promise<void> {
    await this.attempt('createDirection', async () =>
      cacheFiles?.makeDirectory(path.slice(0, path.lastIndexOf('/'))),
    );
  }

  async getCachedUrl(fromUrl: string, onProgress?: (report: DownloadReport) => void): Promise<string> {
    const path = this.generateLocalUrl(fromUrl);
    if (path === undefined) return fromUrl;
    if (await this.getFileExists(fromUrl)) return this.cachePathPrefix + path;
    const localUrl = await this.attempt('getCachedUrl', async () => {
      await withTimeout(this.download(fromUrl, path, onProgress));
      return cacheFiles && this.cachePathPrefix + path;
    });
    return localUrl ?? fromUrl;
  }

  async clearCache(): Promise<void> {
    await this.attempt('clearCache', async () => cacheFiles?.remove(this.getCacheDirectory()));
  }

  /** Copies are never refreshed, so a file gets its final name only when it is complete and not an error page. */
  private async download(url: string, path: string, onProgress?: (report: DownloadReport) => void) {
    if (!cacheFiles) return warmBrowserCache(url);
    const jobId = ++lastJobId;
    const partialPath = `${path}.${jobId}.part`;
    await this.createDirection(path);
    try {
      const status = await cacheFiles.download(url, partialPath, ({ bytesWritten, contentLength }) => {
        const downloadPercentage = contentLength > 0 ? Math.floor((bytesWritten / contentLength) * 100) : 0;
        onProgress?.({ jobId, downloadPercentage });
      });
      if (status < 200 || status > 299) throw new Error(`The download ended with status ${status}.`);
      await cacheFiles.move(partialPath, path);
    } finally {
      await cacheFiles.remove(partialPath);
    }
  }

  private async attempt<Result>(operation: string, work: () => Promise<Result>): Promise<Result | undefined> {
    try {
      return await work();
    } catch (error) {
      this.crashlytics.recordError(error as Error, `CacheService.${operation}`);
      return undefined;
    }
  }
}

declare module '../../container/Services' {
  interface Services {
    ICacheService: ICacheService;
  }
}
