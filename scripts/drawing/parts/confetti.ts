import { box, oval, polygon, transformed, type Path, type Point } from '../kit/curves';
import { fill, type Node } from '../kit/nodes';

const CONFETTI = ['#FFC800', '#1CB0F6', '#FF4B4B', '#CE82FF', '#58CC02', '#FF9600'] as const;

const PIECES: readonly ((size: number) => Path)[] = [
  (size) => box(-size * 0.9, -size / 2, size * 1.8, size, size * 0.25),
  (size) => oval(0, 0, size * 0.62),
  (size) => polygon([-size * 0.8, size * 0.6], [size * 0.8, size * 0.6], [0, -size * 0.8]),
];

/** A steady stream of numbers from 0 to 1 that is the same at every drawing. */
function dice(seed: number): () => number {
  let state = seed;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

/** Pieces of paper on an oval ring within the given radii, evenly spread but none like its neighbour. */
export function confettiRing(
  middle: Point,
  [radiusX, radiusY]: Point,
  count: number,
  size: number,
  seed = 7,
): Node[] {
  const roll = dice(seed);
  return CONFETTI.map((color, hue) => {
    const own = Array.from({ length: count }, (_, index) => index).filter(
      (index) => index % CONFETTI.length === hue,
    );
    const paths = own.map((index) => {
      const angle = ((index + 0.7 * roll()) / count) * 2 * Math.PI;
      const distance = 0.72 + 0.28 * roll();
      const place: Point = [
        middle[0] + distance * radiusX * Math.cos(angle),
        middle[1] + distance * radiusY * Math.sin(angle),
      ];
      const piece = PIECES[Math.floor(roll() * PIECES.length)]!(size * (0.75 + 0.5 * roll()));
      return transformed(piece, { move: place, rotate: roll() * 360 });
    });
    return fill(color, ...paths);
  }).filter(({ paths }) => paths.length);
}
