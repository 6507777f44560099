import type { Path, Point, Transform } from './curves';

type Paths = (Path | readonly Path[])[];

/** A colour that turns into another along a straight way. */
interface Fade {
  from: Point;
  to: Point;
  /** From 0 at the start to 1 at the end. */
  stops: readonly (readonly [offset: number, color: string, opacity?: number])[];
}

/** Areas or lines in one colour. */
export interface Shape {
  paths: readonly Path[];
  color: string | Fade;
  /** Of a line; without one the areas are filled. */
  width?: number;
  opacity?: number;
}

/** How a value leaves one moment and reaches the next. */
export type Pace = 'gentle' | 'slowing' | 'speeding' | 'even' | 'overshooting';

/** A value over time: moments in seconds, each with its value and the pace towards the next one. */
export type Moments<Value> = readonly (readonly [second: number, value: Value, pace?: Pace])[];

/** What moves when a drawing is animated, laid over the group's own place, turn, size and opacity. */
export interface Motion {
  move?: Moments<readonly [number, number]>;
  rotate?: Moments<number>;
  scale?: Moments<number | readonly [number, number]>;
  opacity?: Moments<number>;
  /** Share of its lines that is drawn, from 0 to 1. */
  drawn?: Moments<number>;
}

export interface Group extends Transform {
  children: readonly Node[];
  opacity?: number;
  motion?: Motion;
}

export type Node = Shape | Group;

/** A drawing on its grid, things at the back first. */
export interface Drawing {
  width: number;
  height: number;
  nodes: readonly Node[];
  /** Follows any box it is put into instead of keeping its proportions. */
  stretches?: boolean;
  /** Cuts its shapes at the frame, also in a box of other proportions or with a wider view box. */
  isClipped?: boolean;
}

export const fill = (color: Shape['color'], ...paths: Paths): Shape => ({
  color,
  paths: paths.flat() as Path[],
});

export const line = (color: string, width: number, ...paths: Paths): Shape => ({
  ...fill(color, ...paths),
  width,
});

export const faint = (opacity: number, ...nodes: Nodes[]): Group => group({ opacity }, ...nodes);

export type Nodes = Node | false | undefined | readonly Nodes[];

const flat = (nodes: Nodes): Node[] =>
  Array.isArray(nodes) ? nodes.flatMap(flat) : nodes ? [nodes as Node] : [];

export const group = (
  options: Transform & Pick<Group, 'opacity' | 'motion'>,
  ...children: Nodes[]
): Group => ({ ...options, children: flat(children) });

/** Puts a motif's origin at [x, y]. A negative size mirrors it. */
export const at = (x: number, y: number, size: number, motif: Nodes, rotate = 0): Group =>
  group({ move: [x, y], scale: [size, Math.abs(size)], rotate }, motif);

export const drawing = (width: number, height: number, ...nodes: Nodes[]): Drawing => ({
  width,
  height,
  nodes: flat(nodes),
});

/** A drawing whose shapes may run past its frame. */
export const clipped = (width: number, height: number, ...nodes: Nodes[]): Drawing => ({
  ...drawing(width, height, ...nodes),
  isClipped: true,
});

export const isGroup = (node: Node): node is Group => 'children' in node;
