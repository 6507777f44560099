import type { LottieDocument } from '@orlenta/platform';

import { pulse, still } from './lottieValues';

const FRAMES = 72;
const PULSE_FRAMES = 36;
const DOT_DELAY_FRAMES = 10;
const SIDE = 40;
const DOTS = 3;

type Color = readonly [red: number, green: number, blue: number];

/** Dots that pulse in turn. */
function pulsingDots(color: Color): LottieDocument {
  const layers = Array.from({ length: DOTS }, (_, dot) => ({
    ty: 4,
    ip: 0,
    op: FRAMES,
    st: 0,
    ks: {
      o: pulse(dot * DOT_DELAY_FRAMES, PULSE_FRAMES, [35], [100]),
      r: still(0),
      p: still([SIDE / 2 + (dot - 1) * 13, SIDE / 2, 0]),
      a: still([0, 0, 0]),
      s: pulse(dot * DOT_DELAY_FRAMES, PULSE_FRAMES, [70, 70, 100], [100, 100, 100]),
    },
    shapes: [
      {
        ty: 'gr',
        it: [
          { ty: 'el', p: still([0, 0]), s: still([9, 9]) },
          { ty: 'fl', c: still([...color, 1]), o: still(100) },
          { ty: 'tr', p: still([0, 0]), a: still([0, 0]), s: still([100, 100]), r: still(0), o: still(100) },
        ],
      },
    ],
  }));
  return { v: '5.7.0', fr: 60, ip: 0, op: FRAMES, w: SIDE, h: SIDE, layers };
}

export const LoadingDarkJson = pulsingDots([0.14, 0.18, 0.26]);
export const LoadingLightJson = pulsingDots([1, 1, 1]);
