/** The drawing, as an SVG path string for each stroke. */
export interface Strokes {
  /** Empty while no finger is down. */
  current: string;
  finished: readonly string[];
}

export type StrokesAction = { type: 'point'; x: number; y: number } | { type: 'end' } | { type: 'reset' };

export const NO_STROKES: Strokes = { current: '', finished: [] };

/** Rounds halves away from zero, also for negative coordinates. */
const round = (length: number) => Math.sign(length) * Math.round(Math.abs(length));

export function drawStrokes({ current, finished }: Strokes, action: StrokesAction): Strokes {
  switch (action.type) {
    case 'point':
      return { finished, current: `${current || 'M'}${round(action.x)},${round(action.y)} ` };
    case 'end':
      return { current: '', finished: current ? [...finished, current] : finished };
    case 'reset':
      return NO_STROKES;
  }
}
