import sharp from 'sharp';
import { expect, it } from 'vitest';

import { MotivationConfigDefaults } from '#/config/AppConfigIndex';

import { runTestServer } from '../../server/src/testing/testServer';

const { urlOf } = runTestServer();

async function download(address: string, maxBytes: number): Promise<Buffer> {
  const response = await fetch(urlOf() + address.slice(address.indexOf('/motivation/')));
  expect(response.headers.get('content-type')).toBe('image/jpeg');
  expect(response.headers.get('cache-control')).toMatch(/max-age=\d{8}/);
  const picture = Buffer.from(await response.arrayBuffer());
  expect(picture.length).toBeLessThanOrEqual(maxBytes);
  return picture;
}

/** Contrast with white of the area that the quote covers, but for its lightest tenth. */
async function quoteContrast(picture: Buffer): Promise<number> {
  const area = { left: 28, top: 335, width: 319, height: 80 };
  const greys = await sharp(picture).resize(375).extract(area).greyscale().raw().toBuffer();
  const grey = greys.sort()[Math.floor(greys.length * 0.9)]! / 255;
  return 1.05 / (((grey + 0.055) / 1.055) ** 2.4 + 0.05);
}

it.each(MotivationConfigDefaults.themeImageData)(
  'serves $id, small and with a readable quote',
  async (theme) => {
    await download(theme.tinyImage, 8000);
    await download(theme.blurImage, 8000);
    expect(await quoteContrast(await download(theme.image, 60_000))).toBeGreaterThanOrEqual(4);
  },
);

it.each(['Unknown.jpg', '..%2Froutes.ts'])('serves no other file: %s', async (file) => {
  expect((await fetch(`${urlOf()}/motivation/${file}`)).status).toBe(404);
});
