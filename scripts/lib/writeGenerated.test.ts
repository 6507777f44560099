import { expect, it } from 'vitest';

import { root, run } from './run.mjs';

it.concurrent.each([
  'lumetra/scripts/icons/drawIcons.ts',
  'lumetra/scripts/emoji/copyPictures.ts',
  'drawing/draw.ts',
  'drawing/animate.ts',
  'drawing/brand.mjs',
])('finds the files as %s writes them', async (generator) => {
  const args = ['--import', 'tsx', generator, '--check'];
  expect(await run(process.execPath, args, { quiet: true, cwd: root })).toEqual({ code: 0, output: '' });
});
