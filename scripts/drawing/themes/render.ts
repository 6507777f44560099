import sharp, { type Sharp } from 'sharp';

import { HEIGHT, markup, seededRandom, type Theme, WIDTH } from './canvas';
import { celebrations } from './celebrations';
import { landscapes } from './landscapes';
import { nature } from './nature';
import { patterns } from './patterns';

export const themes: Record<string, Theme> = { ...landscapes, ...nature, ...celebrations, ...patterns };

const PIXELS_PER_UNIT = 2;
const CARD_SIDE_PX = 312;
const MAX_LARGE_BYTES = 60_000;
const MAX_SMALL_BYTES = 8000;

/** The best quality that fits. */
async function jpeg(picture: Sharp, maxBytes: number): Promise<Buffer> {
  for (let quality = 92; quality >= 40; quality -= 4) {
    const file = await picture.clone().jpeg({ quality, mozjpeg: true }).toBuffer();
    if (file.length <= maxBytes) return file;
  }
  throw new Error(`The picture has too much detail for ${maxBytes} bytes.`);
}

/** A theme's three pictures by file name. */
export async function renderTheme(id: string): Promise<Record<string, Buffer>> {
  const { cardTop, draw } = themes[id]!;
  const [width, height] = [WIDTH * PIXELS_PER_UNIT, HEIGHT * PIXELS_PER_UNIT];
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${WIDTH} ${HEIGHT}">${markup(draw(seededRandom(id)))}</svg>`;
  const pixels = await sharp(Buffer.from(svg)).png({ compressionLevel: 0 }).toBuffer();
  const square = { left: 0, top: cardTop * PIXELS_PER_UNIT, width, height: width };
  return {
    [`${id}.jpg`]: await jpeg(sharp(pixels).extract(square).resize(CARD_SIDE_PX), MAX_SMALL_BYTES),
    [`${id}+Background.jpg`]: await jpeg(sharp(pixels), MAX_LARGE_BYTES),
    [`${id}+blur.jpg`]: await jpeg(sharp(pixels).resize(WIDTH / 3).blur(6), MAX_SMALL_BYTES),
  };
}
