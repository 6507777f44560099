import { expect, it } from 'vitest';

import { drawStoryPage } from './storyPage';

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
