import { expect, it } from 'vitest';

import { appFrameSize, frameSize } from './frameSize';

it.each([
  ['an upright phone', [390, 664], [390, 844], [390, 664]],
  ['an iPhone held sideways, whose screen size does not turn', [844, 340], [390, 844], [390, 675.2]],
  ['another phone held sideways', [915, 330], [915, 412], [412, 732]],
  ['an upright phone with an open keyboard', [412, 420], [412, 915], [412, 420]],
  ['a tablet', [1024, 700], [1024, 768], [430, 700]],
  ['a desktop', [1920, 1000], [1920, 1080], [430, 932]],
  ['a page that Firefox shows at 400 %', [342, 160], [342, 192], [342, 160]],
])('computes lengths on %s', (_, [pageWidth, pageHeight], [width, height], [frameWidth, frameHeight]) => {
  const page = { width: pageWidth!, height: pageHeight! };
  expect(frameSize(page, { width: width!, height: height! })).toEqual({
    width: frameWidth,
    height: frameHeight,
  });
});

it.each([
  ['a phone', [393, 851], [393, 851]],
  ['the largest phone', [448, 997], [448, 997]],
  ['a phone on its side, which shows the app upright', [997, 448], [448, 997]],
  ['an unfolded phone', [841, 701], [430, 701]],
  ['a tablet', [800, 1280], [430, 932]],
])('the installed app computes lengths on %s', (_, [width, height], [frameWidth, frameHeight]) => {
  const frame = { width: frameWidth, height: frameHeight };
  expect(appFrameSize({ width: width!, height: height! })).toEqual(frame);
});
