import { joined, rim, without } from './areas';
import { box, corner, curve, oval, smooth, transformed, type Path, type Point } from './curves';
import { fill, group, line, type Node } from './nodes';

/** The large calm circles behind a scene. */
export const PASTELS = { lilac: '#E9E9FA', rose: '#FED1D1', apricot: '#FDE2BA' } as const;

export const greens = {
  meadow: '#A9E07A',
  meadowShade: '#8CCB5C',
  hill: '#C9EFA9',
  far: '#DFF6CB',
  tree: '#58B62B',
  treeShade: '#46A302',
  treeLight: '#7CCB52',
} as const;

/** A cloud with a flat base, its middle at [x, y], 100 wide before scaling. */
export function cloud(x: number, y: number, scale = 1, color = '#FFFFFF'): Node {
  const outline = joined(box(-50, -2, 100, 24, 12), oval(-18, -4, 19), oval(10, -10, 24), oval(32, 2, 14));
  return group({ move: [x, y], scale }, fill(color, outline));
}

/** A round tree that stands on [x, y], 100 high before scaling. */
export function tree(x: number, y: number, scale = 1): Node {
  const crown = smooth([0, -102], [27, -88], [36, -58], [24, -30], [0, -23], [-24, -30], [-36, -58], [-27, -88]);
  return group(
    { move: [x, y], scale },
    fill('#8F5733', box(-5, -34, 10, 36, 3)),
    line('#8F5733', 4.5, curve([0, -34], [13, -50])),
    fill(greens.tree, crown),
    fill(greens.treeLight, rim(crown, 8, 7)),
    fill(greens.treeShade, rim(crown, -7, -6)),
  );
}

/** A fir that stands on [x, y], 100 high before scaling. */
export function fir(x: number, y: number, scale = 1): Node {
  const tier = (top: number, half: number, bottom: number): Path =>
    smooth(corner(0, top), [half * 0.55, (top + bottom) / 2], corner(half, bottom), [0, bottom + 5], corner(-half, bottom), [-half * 0.55, (top + bottom) / 2]);
  const shape = joined(tier(-102, 18, -68), tier(-84, 25, -42), tier(-62, 32, -14));
  return group(
    { move: [x, y], scale },
    fill('#8F5733', box(-4.5, -16, 9, 18, 2.5)),
    fill(greens.tree, shape),
    fill(greens.treeShade, rim(shape, -9, -2)),
  );
}

export function bush(x: number, y: number, scale = 1, color: string = greens.tree, shade: string = greens.treeShade): Node {
  const shape = without(joined(oval(-22, -10, 20, 17), oval(2, -18, 24), oval(26, -9, 17, 15)), box(-60, 0, 120, 40));
  return group(
    { move: [x, y], scale },
    fill(color, shape),
    fill(shade, rim(shape, -4, -5)),
  );
}

export function flower(x: number, y: number, color: string, scale = 1): Node {
  const petals = [0, 72, 144, 216, 288].map((turn) =>
    transformed(oval(0, -5.2, 3.8, 4.6), { rotate: turn, around: [0, 0] }),
  );
  return group(
    { move: [x, y], scale },
    line(greens.treeShade, 2.2, curve([0, 4], [1, 16])),
    fill(color, ...petals),
    fill('#FFC800', oval(0, 0, 3.2)),
  );
}

/** Ground with a rolling edge, from the edge's first point to its last and down to the bottom. */
export function ground(color: string, bottom: number, ...edge: Point[]): Node {
  const [first, last] = [edge[0]!, edge.at(-1)!];
  return fill(
    color,
    smooth(corner(...first), ...edge.slice(1, -1), corner(...last), corner(last[0], bottom), corner(first[0], bottom)),
  );
}
