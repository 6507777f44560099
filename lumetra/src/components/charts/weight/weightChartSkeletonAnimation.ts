import type { LottieDocument } from '@orlenta/platform';

const FRAMES = 96;
const WIDTH = 340;
const HEIGHT = 290;
const GREY = [0.9, 0.92, 0.94, 1];
const BAR_HEIGHTS = [84, 112, 96, 136, 120, 150, 128];

type Box = readonly [x: number, y: number, width: number, height: number];

/** Two titles over two labels, then a bar and a label for each day. */
const BOXES: Box[] = [
  [28, 24, 72, 10],
  [28, 42, 120, 16],
  [224, 24, 88, 10],
  [248, 42, 64, 16],
  ...BAR_HEIGHTS.flatMap((height, day): Box[] => [
    [36 + day * 42, 240 - height, 16, height],
    [32 + day * 42, 252, 24, 8],
  ]),
];

const still = (value: unknown) => ({ a: 0, k: value });

/** Boxes further to the right dim later, so a wave runs across the chart. */
function toLayer([x, y, width, height]: Box) {
  const start = Math.round((x / WIDTH) * 36);
  const ease = { i: { x: [0.6], y: [1] }, o: { x: [0.4], y: [0] } };
  const opacity = [
    { t: start, s: [100], ...ease },
    { t: start + 28, s: [40], ...ease },
    { t: start + 56, s: [100] },
  ];
  return {
    ty: 4,
    ip: 0,
    op: FRAMES,
    st: 0,
    ks: { o: { a: 1, k: opacity }, r: still(0), p: still([0, 0, 0]), a: still([0, 0, 0]), s: still([100, 100, 100]) },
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
