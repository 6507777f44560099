import sharp from 'sharp';

import { RequestError } from '../http/RequestError';

const SIDE_PIXELS = 500;
/** A small file can unpack to gigabytes. */
const MAX_INPUT_PIXELS = 50_000_000;

/** JPEG, PNG and WebP by their first bytes, in hexadecimal. The library would also read SVG, TIFF and others. */
const ACCEPTED = /^(ffd8ff|89504e470d0a1a0a|52494646.{8}57454250)/;

/** An upright square JPEG without the metadata of the upload, such as where it was taken. */
export async function reencode(upload: Buffer): Promise<Buffer> {
  if (!ACCEPTED.test(upload.toString('hex', 0, 12))) throw new RequestError('NOT_VALID');
  return sharp(upload, { limitInputPixels: MAX_INPUT_PIXELS, autoOrient: true })
    .resize(SIDE_PIXELS, SIDE_PIXELS)
    .flatten({ background: 'white' })
    .jpeg({ quality: 85 })
    .toBuffer()
    .catch(() => Promise.reject(new RequestError('NOT_VALID')));
}
