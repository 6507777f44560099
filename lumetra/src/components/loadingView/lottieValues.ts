type Value = readonly number[];

const EASE = { i: { x: [0.6], y: [1] }, o: { x: [0.4], y: [0] } };

/** A property of a Lottie document that is not animated. */
export const still = (value: unknown) => ({ a: 0, k: value });

/** A property that goes from `rest` to `peak` and back, within `frames` from the frame `start`. */
export const pulse = (start: number, frames: number, rest: Value, peak: Value) => ({
  a: 1,
  k: [
    { t: start, s: rest, ...EASE },
    { t: start + frames / 2, s: peak, ...EASE },
    { t: start + frames, s: rest },
  ],
});
