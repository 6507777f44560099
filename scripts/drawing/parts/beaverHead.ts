import { rim } from '../kit/areas';
import { colors } from './colors';
import { box, corner, curve, oval, smooth, type Path, type Point } from '../kit/curves';
import { fill, group, line, type Motion, type Node, type Nodes } from '../kit/nodes';

export type Mood = 'happy' | 'joyful' | 'asleep' | 'thoughtful' | 'tired' | 'worried';

export interface HeadOptions {
  mood?: Mood;
  /** Where the face is turned to: how far its parts are shifted on the head. */
  turn?: Point;
  /** Of the eyes alone: a blink. */
  eyesMotion?: Motion;
}

const skull = smooth(
  [0, -50],
  [36, -39],
  [53, -4],
  [50, 28],
  [30, 46],
  [0, 50],
  [-30, 46],
  [-50, 28],
  [-53, -4],
  [-36, -39],
);
const tuft = smooth(
  corner(-13, -46),
  [-9, -55],
  corner(-2, -60),
  [-1, -55],
  corner(2, -53),
  [6, -56],
  corner(13, -57),
  [10, -51],
  corner(12, -45),
);

const EYE = { x: 23, y: -8 };

const openEye = (x: number, [dx, dy]: Point): Node[] => [
  fill(colors.dark, oval(x + dx, EYE.y + dy, 6.4, 7.2)),
  fill(colors.white, oval(x + dx - 2.2, EYE.y + dy - 2.6, 2.3)),
];

/** A closed eye: an arch for joy, a hanging one for sleep. */
const closedEye = (x: number, height: number): Path =>
  curve([x - 7.5, EYE.y + height / 2], [x, EYE.y - height / 2], [x + 7.5, EYE.y + height / 2]);

/** Covers the upper part of an eye. */
const lid = (x: number, lean: number): Path =>
  smooth(
    corner(x - 8, EYE.y - 1 + lean),
    corner(x + 8, EYE.y - 1 - lean),
    [x + 7, EYE.y - 9],
    [x, EYE.y - 12],
    [x - 7, EYE.y - 9],
  );

const brow = (side: 1 | -1, inner: number, outer: number): Path =>
  curve(
    [side * 16, EYE.y - 15 - inner],
    [side * 24, EYE.y - 17 - (inner + outer) / 2],
    [side * 31, EYE.y - 14 - outer],
  );

function eyes(mood: Mood): Nodes {
  const both = (draw: (x: number) => Nodes): Nodes => [draw(-EYE.x), draw(EYE.x)];
  switch (mood) {
    case 'joyful':
      return both((x) => line(colors.dark, 3.8, closedEye(x, 8)));
    case 'asleep':
      return both((x) => line(colors.dark, 3.4, closedEye(x, -5)));
    case 'thoughtful':
      return [
        both((x) => openEye(x, [2.5, -2.5])),
        line(colors.furShade, 3.4, brow(-1, 0, 0), brow(1, 2, 4)),
      ];
    case 'tired':
      return both((x) => {
        const lean = Math.sign(x) * 2.2;
        return [
          openEye(x, [0, 1]),
          fill(colors.fur, lid(x, -lean)),
          line(colors.dark, 2.8, curve([x - 7.5, EYE.y - 1 - lean], [x + 7.5, EYE.y - 1 + lean])),
        ];
      });
    case 'worried':
      return [both((x) => openEye(x, [0, 0])), line(colors.furShade, 3.4, brow(-1, 4, -1), brow(1, 4, -1))];
    default:
      return both((x) => openEye(x, [0, 0]));
  }
}

const muzzle = smooth([0, 0], [20, 5], [30, 19], [19, 32], [0, 30], [-19, 32], [-30, 19], [-20, 5]);
const nose = smooth([0, -5], [11, -3], [10.5, 5], [0, 11], [-10.5, 5], [-11, -3]);
const teeth = [box(-8.8, 20, 8.4, 18.5, 3), box(0.4, 20, 8.4, 18.5, 3)];

function mouth(mood: Mood): Nodes {
  const lip = [curve([0, 10], [0, 17.5]), curve([-13, 18], [-7, 21.8], corner(0, 17.5), [7, 21.8], [13, 18])];
  if (mood === 'joyful') {
    const open = smooth(
      corner(-14, 18),
      [-7, 20.5],
      corner(0, 18),
      [7, 20.5],
      corner(14, 18),
      [10, 31],
      [0, 36],
      [-10, 31],
    );
    return [
      fill(colors.dark, open),
      fill(colors.cheek, oval(0, 31.5, 6.5, 3.6)),
      fill(colors.white, box(-6.9, 18.4, 6.6, 8, 2), box(0.3, 18.4, 6.6, 8, 2)),
      line(colors.dark, 2.4, lip[0]!, curve([-14, 18], [-7, 20.5], corner(0, 18), [7, 20.5], [14, 18])),
    ];
  }
  if (mood === 'worried' || mood === 'tired')
    return line(colors.dark, 2.4, lip[0]!, curve([-9, 22], [-4, 18.8], corner(0, 17.5), [4, 18.8], [9, 22]));
  return line(colors.dark, 2.4, ...lip);
}

/** The mascot's head around its middle, 100 units high. */
export function beaverHead({ mood = 'happy', turn = [0, 0], eyesMotion }: HeadOptions = {}): Node {
  const ear = (side: 1 | -1) => [
    fill(colors.furShade, oval(side * 39 - turn[0] / 3, -36, 13.5)),
    fill(colors.cream, oval(side * 38.5 - turn[0] / 3, -35, 7.5)),
  ];
  return group(
    {},
    ear(-1),
    ear(1),
    fill(colors.fur, tuft, skull),
    fill(colors.furLight, rim(skull, 6, 6)),
    fill(colors.furShade, rim(skull, -4, -5)),
    group(
      { move: turn },
      fill(colors.cheek, oval(-38, 12, 8, 5.4), oval(38, 12, 8, 5.4)),
      mood !== 'joyful' && fill(colors.white, ...teeth),
      fill(colors.cream, muzzle),
      mouth(mood),
      fill(colors.dark, nose),
      group({ around: [0, EYE.y], motion: eyesMotion }, eyes(mood)),
    ),
  );
}
