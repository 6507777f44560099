import { chord, rim } from '../kit/areas';
import { beaverHead, type HeadOptions } from './beaverHead';
import { colors } from './colors';
import { corner, curve, oval, smooth, transformed, type Point } from '../kit/curves';
import { limb } from './limbs';
import { fill, group, line, type Motion, type Node, type Nodes } from '../kit/nodes';

type Side = 'left' | 'right';

export interface Arm {
  hand: Point;
  /** How far the elbow stands off the straight line, outwards; or its place. */
  bend?: number | Point;
  /** Over the hand, around its middle. */
  holds?: Nodes;
  /** Under the hand, which closes around it. */
  grips?: Nodes;
  /** Hidden where the body is, or over scarf and head instead of under them. */
  layer?: 'behind' | 'front';
  motion?: Motion;
}

type Legs = 'standing' | 'sitting' | 'crossed';

export interface BeaverOptions extends HeadOptions {
  legs?: Legs;
  /** Arms on the viewer's left and right. */
  left?: Arm;
  right?: Arm;
  headTilt?: number;
  motion?: Partial<Record<'head' | 'tail', Motion>>;
}

const NECK: Point = [0, 100];
const SHOULDER = { x: 44, y: 128 };

const standing = {
  torso: smooth(
    [0, 88],
    [34, 98],
    [60, 158],
    [75, 230],
    [58, 280],
    [0, 291],
    [-58, 280],
    [-75, 230],
    [-60, 158],
    [-34, 98],
  ),
  belly: smooth([0, 122], [30, 146], [49, 212], [38, 264], [0, 279], [-38, 264], [-49, 212], [-30, 146]),
};
const seated = {
  torso: smooth(
    [0, 88],
    [34, 98],
    [60, 150],
    [74, 208],
    [56, 250],
    [0, 259],
    [-56, 250],
    [-74, 208],
    [-60, 150],
    [-34, 98],
  ),
  belly: smooth([0, 122], [30, 143], [48, 196], [36, 238], [0, 250], [-36, 238], [-48, 196], [-30, 143]),
};

/** The broad, flat tail with its loose diamonds, hanging from its root at [0, 0]. */
export function beaverTail(): Node[] {
  const flat = smooth([0, -8], [19, 16], [35, 62], [26, 103], [0, 116], [-26, 103], [-35, 62], [-19, 16]);
  const inside = transformed(flat, { scale: 0.82, around: [0, 58] });
  const diamonds = [-26, 2, 30, 58, 86].flatMap((y) => [
    chord([-40, y], [40, y + 62], inside),
    chord([40, y], [-40, y + 62], inside),
  ]);
  return [
    fill(colors.tail, flat),
    line(colors.tailLight, 3.2, ...diamonds.filter((path) => path !== undefined)),
  ];
}

function arm(side: Side, { hand, bend = 10, holds, grips, layer, motion }: Arm): Node {
  const sign = side === 'left' ? -1 : 1;
  const shoulder: Point = [sign * SHOULDER.x, SHOULDER.y];
  const { outline, paw } = limb(
    shoulder,
    hand,
    typeof bend === 'number' ? sign * bend : bend,
    [16, 14, 11.5],
  );
  return group(
    { motion, around: shoulder },
    layer !== 'behind' && fill(colors.furShade, transformed(outline, { move: [2.5, 3.5] })),
    grips && group({ move: hand }, grips),
    fill(colors.fur, outline),
    fill(colors.furShade, paw),
    holds && group({ move: hand }, holds),
  );
}

const RESTING: Record<Side, Arm> = {
  left: { hand: [-53, 194], bend: 10 },
  right: { hand: [53, 194], bend: 10 },
};

function scarf(): Node[] {
  const band = smooth([-42, 96], [0, 108], [42, 96], [47, 109], [0, 126], [-47, 109]);
  const end = smooth(
    corner(18, 116),
    corner(38, 110),
    [46, 138],
    corner(45, 164),
    corner(22, 166),
    [24, 140],
  );
  const fringe = smooth(corner(22.4, 158), corner(45.6, 156), corner(45, 164), corner(22, 166));
  return [
    fill(colors.scarfShade, end),
    fill(colors.scarfLight, fringe),
    fill(colors.scarf, band),
    fill(colors.scarfShade, rim(band, 0, -5)),
    fill(colors.scarf, smooth([22, 106], [38, 101], [43, 114], [30, 122], [19, 117])),
  ];
}

const standingFoot = (side: 1 | -1): Node[] => {
  const x = side * 34;
  return [
    fill(colors.furShade, oval(x, 288, 27, 12.5)),
    line(colors.tail, 2.4, curve([x - 7, 291], [x - 7, 297]), curve([x + 7, 291], [x + 7, 297])),
  ];
};

/** Seen from below: the legs point at the viewer. */
const sole = (side: 1 | -1): Node[] => [
  fill(colors.fur, oval(side * 50, 238, 27, 24, side * 20)),
  fill(colors.furShade, oval(side * 54, 243, 20, 25, side * 14)),
  fill(colors.creamShade, oval(side * 53.5, 249, 11, 11.5, side * 14)),
  fill(
    colors.creamShade,
    oval(side * 44, 231, 3.6, 4.4),
    oval(side * 54, 227.5, 3.6, 4.4),
    oval(side * 64, 231, 3.6, 4.4),
  ),
];

const crossedLeg = (side: 1 | -1): Node[] => {
  const { outline, paw } = limb([side * 66, 242], [side * -18, 257], side * -3, [20, 17, 12.5]);
  return [
    fill(colors.furShade, transformed(outline, { move: [1, 3] })),
    fill(colors.fur, outline),
    fill(colors.furShade, transformed(paw, { scale: 1.15, around: [side * -18, 257] })),
  ];
};

const LEGS: Record<Legs, (side: 1 | -1) => Node[]> = {
  standing: standingFoot,
  sitting: sole,
  crossed: crossedLeg,
};

/** The mascot around x = 0, its head at the top: 300 units high when it stands, 270 when it sits. */
export function beaver({
  left = RESTING.left,
  right = RESTING.right,
  headTilt = 0,
  motion = {},
  legs = 'standing',
  ...head
}: BeaverOptions = {}): Node {
  const { torso, belly } = legs === 'standing' ? standing : seated;
  const hip = legs === 'standing' ? 236 : 212;
  const arms = (layer?: Arm['layer']) => [
    left.layer === layer && arm('left', left),
    right.layer === layer && arm('right', right),
  ];
  return group(
    {},
    group({ move: [46, hip], rotate: -58, motion: motion.tail }, beaverTail()),
    arms('behind'),
    fill(colors.fur, torso),
    fill(colors.furLight, rim(torso, 7, 3)),
    fill(colors.furShade, rim(torso, -6, -3)),
    fill(colors.cream, belly),
    LEGS[legs](-1),
    LEGS[legs](1),
    arms(),
    scarf(),
    group(
      { rotate: headTilt, around: NECK, motion: motion.head },
      group({ move: [0, 49], scale: 1.08 }, beaverHead(head)),
    ),
    arms('front'),
  );
}
