import { readFileSync } from 'node:fs';

import loadPathKit from 'pathkit-wasm/bin/pathkit.js';

const pathKit = loadPathKit({ wasmBinary: readFileSync(require.resolve('pathkit-wasm/bin/pathkit.wasm')) });

/** A stroke with round caps or, with a width of 0, a filled area. */
export interface Part {
  path: string;
  width: number;
  /** Subtracts the area from the parts before it. */
  erases?: boolean;
}

type Point = readonly [x: number, y: number];
/** A run of points along a smooth curve, or two points that a line joins. */
type Piece = { curved: boolean; points: Point[] };

/** The path library computes in single precision, so paths are scaled up for it. */
const PATH_SCALE = 16;
/** How far an outline may deviate from the drawing, in units of the icon's grid. */
const TOLERANCE = 0.015;
/** Curves that meet at less than this angle, in radians, count as one smooth curve. */
const MAX_SMOOTH_ANGLE = 0.1;
const SAMPLES = Array.from({ length: 24 }, (_, index) => (index + 1) / 24);

const minus = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1]];
const twoDecimals = (length: number) => Math.round(length * 100) / 100;
const rounded = ([x, y]: Point): Point => [twoDecimals(x), twoDecimals(y)];
const distance = (a: Point, b: Point) => Math.hypot(a[0] - b[0], a[1] - b[1]);
const angle = (a: Point, b: Point) => Math.atan2(a[0] * b[1] - a[1] * b[0], a[0] * b[0] + a[1] * b[1]);

enum Verb {
  Move,
  Line,
  Quad,
  Conic,
  Cubic,
  Close,
}

/** The union of all parts, as path commands. */
async function commandsOf(parts: Part[]): Promise<[Verb, ...number[]][]> {
  const kit = await pathKit;
  const whole = kit.NewPath();
  for (const { path, width, erases } of parts) {
    const part = kit.FromSVGString(path);
    part.transform(PATH_SCALE, 0, 0, 0, PATH_SCALE, 0, 0, 0, 1);
    if (width)
      part.stroke({ width: width * PATH_SCALE, cap: kit.StrokeCap.ROUND, join: kit.StrokeJoin.ROUND });
    whole.op(part, erases ? kit.PathOp.DIFFERENCE : kit.PathOp.UNION);
  }
  return whole.toCmds();
}

/** A point of a rational Bézier curve. */
function pointOfCurve(controls: Point[], weights: number[], t: number): Point {
  const order = controls.length - 1;
  const sum = [0, 0, 0] as [number, number, number];
  controls.forEach(([x, y], index) => {
    const choices = order === 3 && index % 3 ? 3 : order === 2 && index === 1 ? 2 : 1;
    const share = weights[index]! * choices * t ** index * (1 - t) ** (order - index);
    sum[0] += share * x;
    sum[1] += share * y;
    sum[2] += share;
  });
  return [sum[0] / sum[2], sum[1] / sum[2]];
}

async function contoursOf(parts: Part[], scale: number): Promise<Piece[][]> {
  const contours: Piece[][] = [];
  let start: Point = [0, 0];
  let at: Point = [0, 0];
  const add = (curved: boolean, points: Point[]) => {
    const end = points.at(-1)!;
    if (distance(at, end) > 1e-3) contours.at(-1)!.push({ curved, points: [at, ...points] });
    at = end;
  };
  for (const [verb, ...numbers] of await commandsOf(parts)) {
    const points: Point[] = [];
    for (let index = 0; index + 1 < numbers.length; index += 2)
      points.push([(numbers[index]! * scale) / PATH_SCALE, (numbers[index + 1]! * scale) / PATH_SCALE]);
    if (verb === Verb.Move) {
      contours.push([]);
      start = at = points[0]!;
    } else if (verb === Verb.Line) add(false, points);
    else if (verb === Verb.Close) add(false, [start]);
    else {
      const controls = [at, ...points];
      const weights = verb === Verb.Conic ? [1, numbers[4]!, 1] : [1, 1, 1, 1];
      add(
        true,
        SAMPLES.map((t) => pointOfCurve(controls, weights, t)),
      );
    }
  }
  return contours.map(joined).filter((contour) => contour.length > 0);
}

function joinsSmoothly(a: Piece, b: Piece): boolean {
  const turn = angle(minus(a.points.at(-1)!, a.points.at(-2)!), minus(b.points[1]!, b.points[0]!));
  return a.curved === b.curved && Math.abs(turn) < (a.curved ? MAX_SMOOTH_ANGLE : 1e-3);
}

/** Merges adjacent pieces that join smoothly, also across the contour's start. */
function joined(contour: Piece[]): Piece[] {
  const pieces: Piece[] = [];
  for (const piece of contour) {
    const last = pieces.at(-1);
    if (last && joinsSmoothly(last, piece)) {
      last.points = piece.curved
        ? [...last.points, ...piece.points.slice(1)]
        : [last.points[0]!, piece.points[1]!];
    } else pieces.push(piece);
  }
  const [first] = pieces;
  const last = pieces.at(-1);
  if (first && last && first !== last && joinsSmoothly(last, first)) {
    pieces.pop();
    first.points = first.curved
      ? [...last.points, ...first.points.slice(1)]
      : [last.points[0]!, first.points[1]!];
  }
  return pieces;
}

interface Arc {
  end: Point;
  radius: number;
  clockwise: boolean;
}

/** The centre that a renderer finds for an arc of at most half a circle. */
function centreOf(start: Point, { end, radius, clockwise }: Arc): Point {
  const [x, y] = minus(end, start);
  const chord = Math.hypot(x, y);
  const away = (Math.sqrt(Math.max(0, radius ** 2 - (chord / 2) ** 2)) / chord) * (clockwise ? 1 : -1);
  return [start[0] + x / 2 - y * away, start[1] + y / 2 + x * away];
}

/** The arc of at most half a circle, written with two decimals, that follows all of the points. */
function arcThrough(points: Point[]): Arc | undefined {
  const [a, b, c] = [points[0]!, points[points.length >> 1]!, points.at(-1)!];
  const [ab, bc, ac] = [minus(b, a), minus(c, b), minus(c, a)];
  const cross = ab[0] * ac[1] - ab[1] * ac[0];
  const radius = (distance(a, b) * distance(b, c) * distance(a, c)) / Math.abs(2 * cross);
  if (!(radius < 500) || Math.abs(angle(ab, bc)) > 1.02 * (Math.PI / 2)) return undefined;
  const start = rounded(a);
  const arc = { end: rounded(c), radius: twoDecimals(radius), clockwise: cross > 0 };
  const centre = centreOf(start, arc);
  const reach = Math.max(arc.radius, distance(start, arc.end) / 2);
  return points.every((point) => Math.abs(distance(point, centre) - reach) < TOLERANCE) ? arc : undefined;
}

/** Approximates the curve with as few arcs as possible. */
function arcsAlong(points: Point[]): Arc[] {
  const arcs: Arc[] = [];
  for (let from = 0; from < points.length - 1;) {
    let to = points.length - 1;
    let arc = arcThrough(points.slice(from, to + 1));
    while (!arc && to > from + 2) arc = arcThrough(points.slice(from, --to + 1));
    if (!arc) break;
    arcs.push(arc);
    from = to;
  }
  return arcs;
}

/** The outline of a drawing as path data of relative commands, `scale` times as large. */
export async function outline(parts: Part[], scale: number): Promise<string> {
  let data = '';
  let at: Point = [0, 0];
  const write = (command: string, ...numbers: number[]) => {
    const texts = numbers.map((number) => String(twoDecimals(number)).replace(/^(-?)0\./, '$1.'));
    data += command + texts.join(' ').replace(/ (?=-)|(?<=\.\d+) (?=\.)/g, '');
  };
  const stepTo = (point: Point) => {
    const step = minus(rounded(point), at);
    at = rounded(point);
    return step;
  };
  for (const contour of await contoursOf(parts, scale)) {
    const start = contour[0]!.points[0]!;
    write('m', ...stepTo(start));
    contour.forEach(({ curved, points }, index) => {
      if (curved) {
        for (const { end, radius, clockwise } of arcsAlong(points))
          write('a', radius, radius, 0, 0, +clockwise, ...stepTo(end));
      } else if (index < contour.length - 1) {
        const [x, y] = stepTo(points[1]!).map(twoDecimals) as [number, number];
        if (!y) write('h', x);
        else if (!x) write('v', y);
        else write('l', x, y);
      }
    });
    data += 'z';
    at = rounded(start);
  }
  return data;
}
