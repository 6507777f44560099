import { oval, smooth, type Path, type Point } from '../kit/curves';

interface Limb {
  outline: Path;
  /** The end that holds things. */
  paw: Path;
}

/**
 * An arm or a leg that grows slimmer from its root to its end.
 *
 * @param bend the joint's place, or how far it stands to the right of the straight way from root to end
 * @param widths half the limb's width at root, joint and end
 */
export function limb(
  root: Point,
  end: Point,
  bend: number | Point,
  widths: readonly [number, number, number],
): Limb {
  const way: Point = [end[0] - root[0], end[1] - root[1]];
  const length = Math.hypot(...way);
  const across: Point = [way[1] / length, -way[0] / length];
  const joint: Point =
    typeof bend === 'number'
      ? [(root[0] + end[0]) / 2 + across[0] * bend, (root[1] + end[1]) / 2 + across[1] * bend]
      : bend;
  const unit = (from: Point, to: Point): Point => {
    const size = Math.hypot(to[0] - from[0], to[1] - from[1]);
    return [(to[0] - from[0]) / size, (to[1] - from[1]) / size];
  };
  const [upper, lower] = [unit(root, joint), unit(joint, end)];
  const through = unit([0, 0], [upper[0] + lower[0], upper[1] + lower[1]]);
  const beside = (point: Point, direction: Point, distance: number): Point => [
    point[0] + direction[1] * distance,
    point[1] - direction[0] * distance,
  ];
  const beyond = (point: Point, direction: Point, distance: number): Point => [
    point[0] + direction[0] * distance,
    point[1] + direction[1] * distance,
  ];
  const [atRoot, atJoint, atEnd] = widths;
  const outline = smooth(
    beyond(root, upper, -atRoot),
    beside(root, upper, atRoot),
    beside(joint, through, atJoint),
    beside(end, lower, atEnd),
    beyond(end, lower, atEnd),
    beside(end, lower, -atEnd),
    beside(joint, through, -atJoint),
    beside(root, upper, -atRoot),
  );
  const turn = (Math.atan2(lower[1], lower[0]) * 180) / Math.PI;
  return { outline, paw: oval(...beyond(end, lower, 0.5), atEnd * 1.3, atEnd * 1.06, turn) };
}
