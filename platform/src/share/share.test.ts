import { afterEach, expect, test, vi } from 'vitest';

import { openShareSheet } from './index.web';

const imageUri = `data:image/png;base64,${btoa('\x89PNG')}`;
const refusing = (name: string) => () => Promise.reject(new DOMException('', name));

function browser(share?: (data: ShareData) => Promise<void>, canShareFiles = true) {
  const downloads: string[] = [];
  const writeText = vi.fn(async () => {});
  const canShare = share && (({ files }: ShareData) => canShareFiles || !files);
  vi.stubGlobal('navigator', { share, canShare, clipboard: { writeText } });
  vi.stubGlobal('document', {
    createElement: () => ({
      click(this: HTMLAnchorElement) {
        downloads.push(this.href);
      },
    }),
  });
  return { downloads, writeText };
}

afterEach(() => void vi.unstubAllGlobals());

test('the sheet gets the picture as a file, byte for byte', async () => {
  const share = vi.fn(async (_data: ShareData) => {});
  browser(share);
  expect(await openShareSheet({ imageUri })).toBe('shared');
  const bytes = await share.mock.calls[0]![0].files![0]!.arrayBuffer();
  expect([...new Uint8Array(bytes)]).toEqual([0x89, 0x50, 0x4e, 0x47]);
});

test.each([
  ['there is no sheet', undefined, true, 'downloaded'],
  ['the sheet takes no files', async () => {}, false, 'downloaded'],
  ['the press is too long ago', refusing('NotAllowedError'), true, 'downloaded'],
  ['the user closes the sheet', refusing('AbortError'), true, 'cancelled'],
])('a picture when %s', async (_name, share, canShareFiles, outcome) => {
  const { downloads } = browser(share, canShareFiles);
  expect(await openShareSheet({ imageUri })).toBe(outcome);
  expect(downloads).toEqual(outcome === 'downloaded' ? [imageUri] : []);
});

test('without a sheet a link is copied, and a refused clipboard is a failure', async () => {
  const { writeText } = browser();
  const link = { message: 'Sleep well', url: 'https://orlenta.example/a' };
  expect(await openShareSheet(link)).toBe('copied');
  expect(writeText).toHaveBeenCalledWith('Sleep well https://orlenta.example/a');
  writeText.mockImplementation(refusing('NotAllowedError'));
  await expect(openShareSheet(link)).rejects.toThrow();
});
