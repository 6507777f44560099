import { beforeEach, expect, it, vi } from 'vitest';

import { collectCrashReports } from '../testing/crashReports';
import { CacheService } from './CacheService';

const { files, download } = vi.hoisted(() => ({ files: new Set<string>(), download: vi.fn() }));

vi.mock('@orlenta/platform', () => ({
  systemName: 'android',
  cacheFiles: {
    directory: () => '/caches/app',
    exists: async (path: string) => files.has(path),
    makeDirectory: async () => {},
    download(url: string, path: string, onProgress: unknown) {
      files.add(path);
      return download(url, onProgress);
    },
    move: async (from: string, to: string) => files.delete(from) && files.add(to),
    remove: async (path: string) => files.delete(path),
  },
}));

const ADDRESS = 'https://www.example.org/a%20b.png';
let reports: ReturnType<typeof collectCrashReports>;

beforeEach(() => {
  files.clear();
  download.mockReset().mockResolvedValue(200);
  reports = collectCrashReports();
});

it('downloads a file once, and reports the progress', async () => {
  download.mockImplementation(async (_url, onProgress) => {
    onProgress({ bytesWritten: 513, contentLength: 2048 });
    onProgress({ bytesWritten: 513, contentLength: -1 });
    return 200;
  });
  const percentages: number[] = [];
  const first = await new CacheService().getCachedUrl(ADDRESS, (report) =>
    percentages.push(report.downloadPercentage),
  );

  expect(first).toBe('file:///caches/app/example.org/a_b.png');
  expect(await new CacheService().getCachedUrl('http://example.org/a%20b.png')).toBe(first);
  expect(download).toHaveBeenCalledTimes(1);
  expect(percentages).toEqual([25, 0]);
});

it.each([
  ['an error status', async () => 404],
  ['a broken connection', () => Promise.reject(new Error('Reset'))],
])('keeps nothing of a download with %s', async (_case, outcome) => {
  download.mockImplementation(outcome);
  expect(await new CacheService().getCachedUrl(ADDRESS)).toBe(ADDRESS);
  expect([...files]).toEqual([]);
  expect(reports.errors).toMatchObject([{ tag: 'CacheService.getCachedUrl' }]);
});

it('does not treat a running download as a cached copy', async () => {
  let finish!: (status: number) => void;
  download.mockReturnValue(new Promise((resolve) => (finish = resolve)));
  const cache = new CacheService();
  const downloading = cache.getCachedUrl(ADDRESS);
  await expect.poll(() => files.size).toBe(1);
  expect(await cache.getFileExists(ADDRESS)).toBe(false);
  finish(200);
  await downloading;
});

it.each([
  'https://example.org/../../secret',
  'https://example.org/../../app/x',
  'https://example.org/.././.www../x',
])('writes nothing for %s', async (address) => {
  expect(await new CacheService().getCachedUrl(address)).toBe(address);
  expect(download).not.toHaveBeenCalled();
});
