import { expect, test } from '@playwright/test';

import { openGallery } from './gallery';

test('a long title shrinks to the space between the buttons of its header', async ({ page }) => {
  await openGallery(page, 'containers');
  const title = page.getByText('A title too long');
  const closeIcon = page.getByRole('button', { name: 'Close' }).locator('svg').last();

  await expect(async () => {
    const { x, width } = (await title.boundingBox())!;
    expect(x + width).toBeLessThan((await closeIcon.boundingBox())!.x);
    expect(await title.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);
  }).toPass();
});
