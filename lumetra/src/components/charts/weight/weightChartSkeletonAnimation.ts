import type { LottieDocument } from '@orlenta/platform';

import { pulse, still } from '../../loadingView/lottieValues';

const FRAMES = 96;
const PULSE_FRAMES = 56;
const WIDTH = 340;
const HEIGHT = 230;
const GREY = [0.9, 0.92, 0.94, 1];
const BAR_HEIGHTS = [64, 88, 76, 108, 96, 120, 102];

type Box = readonly [x: number, y: number, width: number, height: number];

/** Two titles over two labels, then a bar and a label for each day. The margins allow for cropping. */
const BOXES: Box[] = [
  [42, 22, 64, 8],
  [42, 36, 104, 14],
  [222, 22, 76, 8],
  [242, 36, 56, 14],
  ...BAR_HEIGHTS.flatMap((height, day): Box[] => [
    [46 + day * 39, 190 - height, 14, height],
    [42 + day * 39, 200, 22, 7],
  ]),
];

/** Boxes further to the right dim later, so a wave runs across the chart. */
function toLayer([x, y, width, height]: Box) {
  const start = Math.round((x / WIDTH) * 36);
  return {
    ty: 4,
    ip: 0,
    op: FRAMES,
    st: 0,
    ks: {
      o: pulse(start, PULSE_FRAMES, [100], [40]),
      r: still(0),
      p: still([0, 0, 0]),
      a: still([0, 0, 0]),
      s: still([100, 100, 100]),
    },
    shapes: [
      { ty: 'rc', p: still([x + width / 2, y + height / 2]), s: still([width, height]), r: still(8) },
      { ty: 'fl', c: still(GREY), o: still(100) },
    ],
  };
}

export const weightChartSkeletonAnimation = (): LottieDocument => ({
  v: '5.7.0',
  fr: 60,
  ip: 0,
  op: FRAMES,
  w: WIDTH,
  h: HEIGHT,
  layers: BOXES.map(toLayer),
});
