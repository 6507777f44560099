import { expect, it, vi } from 'vitest';

import { ContentFolder } from './ContentFolder';
import { Pictures } from './Pictures';

it('draws a picture again when its drawing has failed, and then only once', async () => {
  const pictures = new Pictures(new ContentFolder('nowhere'));
  const draw = vi.fn(async () => '<svg/>').mockRejectedValueOnce(new Error('Too many open files'));
  const path = pictures.publishDrawn('page', 'text', draw);
  const load = async () => pictures.find(path.split('/').at(-1)!)!.content();
  await expect(load()).rejects.toThrow('Too many open files');
  expect([await load(), await load()]).toEqual(['<svg/>', '<svg/>']);
  expect(draw).toHaveBeenCalledTimes(2);
});
