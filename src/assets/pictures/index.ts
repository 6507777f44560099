// Written by drawing/draw.ts.
import beaverWaving from './beaverWaving.svg';

/** What an `Image` takes as its source. */
export const pictures = { beaverWaving };

/** Width divided by height. */
export const proportions: Record<keyof typeof pictures, number> = {
  beaverWaving: 300 / 330,
};
