import type { Moments, Motion } from './nodes';

/** Eyes that close and open again at these seconds. */
export const blink = (...seconds: number[]): Motion => ({
  scale: seconds.flatMap((at): Moments<readonly [number, number]> => [
    [at, [1, 1], 'speeding'],
    [at + 0.07, [1, 0.1], 'slowing'],
    [at + 0.18, [1, 1]],
  ]),
});

/** Goes to and fro between two values, and ends where it began. */
export function sway(start: number, end: number, times: number, from: number, to: number): Moments<number> {
  const step = (end - start) / (times * 2);
  return Array.from(
    { length: times * 2 + 1 },
    (_, index) => [start + index * step, index % 2 ? to : from] as const,
  );
}

/** Grows out of nothing, a little too far, and settles. */
export const appear = (at: number): Motion => ({
  scale: [
    [at, 0, 'slowing'],
    [at + 0.22, 1.12, 'gentle'],
    [at + 0.36, 1],
  ],
});
