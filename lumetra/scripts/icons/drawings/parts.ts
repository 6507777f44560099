import type { Part } from '../outline';

/** Shapes in drawing order. A plain path is a line of the set's width, 2 units of the 24-unit grid. */
export type Drawing = (string | Part)[][];

export const line = (width: number, path: string): Part => ({ path, width });
export const fill = (path: string): Part => ({ path, width: 0 });
export const cut = (path: string): Part => ({ path, width: 0, erases: true });
/** Erases a margin around a line that is drawn next. */
export const clear = (width: number, path: string): Part => ({ path, width, erases: true });

/** A point around the middle of the grid. Degrees run clockwise from three o'clock. */
export const point = (degrees: number, radius: number) => {
  const turn = (degrees * Math.PI) / 180;
  return `${(12 + radius * Math.cos(turn)).toFixed(2)} ${(12 + radius * Math.sin(turn)).toFixed(2)}`;
};

export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`;
export const dot = (x: number, y: number, radius = 1.25) => fill(circle(x, y, radius));
