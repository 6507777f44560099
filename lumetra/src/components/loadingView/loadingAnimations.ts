import type { LottieDocument } from '@orlenta/platform';

const FRAMES = 72;
const SIDE = 40;
const DOTS = 3;

type Color = readonly [red: number, green: number, blue: number];

const still = (value: unknown) => ({ a: 0, k: value });

/** Keyframes that scale a dot up and down once per loop, delayed by its index. */
function pulseKeyframes(dot: number, small: readonly number[], large: readonly number[]) {
  const start = dot * 10;
  const ease = { i: { x: [0.6], y: [1] }, o: { x: [0.4], y: [0] } };
  return {
    a: 1,
    k: [
      { t: start, s: small, ...ease },
      { t: start + 18, s: large, ...ease },
      { t: start + 36, s: small },
    ],
  };
}

/** Dots that pulse in turn. */
function pulsingDots(color: Color): LottieDocument {
  const layers = Array.from({ length: DOTS }, (_, dot) => ({
    ty: 4,
    ip: 0,
    op: FRAMES,
    st: 0,
    ks: {
      o: pulseKeyframes(dot, [35], [100]),
      r: still(0),
      p: still([SIDE / 2 + (dot - 1) * 13, SIDE / 2, 0]),
      a: still([0, 0, 0]),
      s: pulseKeyframes(dot, [70, 70, 100], [100, 100, 100]),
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
