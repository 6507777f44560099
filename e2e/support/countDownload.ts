import type { Page } from '@playwright/test';

/** Counts what the page downloads from now on. The returned function gives the compressed size in kB. */
export async function countDownload(page: Page): Promise<() => number> {
  const session = await page.context().newCDPSession(page);
  let bytes = 0;
  await session.send('Network.enable');
  session.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
  return () => bytes / 1000;
}
