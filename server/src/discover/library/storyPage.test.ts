import { expect, it } from 'vitest';

import { drawStoryPage } from './storyPage';

const MARGIN = 44;

async function headingOutline(language: string, heading: string): Promise<string> {
  const page = await drawStoryPage({ language, picture: '<svg></svg>', heading, text: '' });
  return /<path[^>]* d="([^"]+)"/.exec(page)![1]!;
}

it('keeps numbers readable and letters joined on a right-to-left page', async () => {
  // Both languages have the same font.
  expect(await headingOutline('he', '10')).toBe(await headingOutline('ja', '10'));
  // The outline begins at the left, with the word that is read last.
  const line = await headingOutline('ar', 'Orlenta سلام');
  expect(line.startsWith(await headingOutline('ar', 'سلام'))).toBe(true);
});

it('writes lines of similar length within the margins', async () => {
  const text = 'Write the task so that it tells you how to begin. Close everything else.';
  const page = await drawStoryPage({ language: 'en', picture: '<svg></svg>', heading: '', text });
  const widths = [...page.matchAll(/matrix\((\S+) [^)]*\)" d="([^"]+)"/g)].map(([, scale, outline]) => {
    const right = Math.max(...[...outline!.matchAll(/[ML]([\d.-]+)/g)].map(([, x]) => Number(x)));
    return right * Number(scale);
  });
  expect(widths).toHaveLength(3);
  expect(Math.max(...widths)).toBeLessThanOrEqual(375 - 2 * MARGIN);
  expect(Math.min(...widths)).toBeGreaterThan(0.6 * Math.max(...widths));
});
