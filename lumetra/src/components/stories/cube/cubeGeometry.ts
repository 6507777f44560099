/** A downward drag longer than this closes the player. */
export const CLOSE_TRAVEL = 64;
/** Added to a sideways drag, so that less than half a face is enough to turn the cube. */
const TURN_BIAS = 100;

export interface CubeSize {
  width: number;
  height: number;
  /** Android drops the depth of a turned face, unlike iOS and browsers, so its edges meet at other shifts. */
  isAndroid: boolean;
}

/** Linear between the points, and held outside them. */
function interpolateClamped(value: number, inputs: number[], outputs: number[]): number {
  'worklet';
  const next = inputs.findIndex((input) => input > value);
  if (next <= 0) return outputs[next === 0 ? 0 : outputs.length - 1]!;
  const share = (value - inputs[next - 1]!) / (inputs[next]! - inputs[next - 1]!);
  return outputs[next - 1]! + share * (outputs[next]! - outputs[next - 1]!);
}

/** @param distance of the face from the centre: minus the width when the next face is centred */
export function faceStyle(distance: number, y: number, { width, height, isAndroid }: CubeSize) {
  'worklet';
  const reach = width + 1;
  const firstShift = reach / (isAndroid ? 1.5 : 2);
  const secondShift = reach / (isAndroid ? 1.7 : 2.38);
  return {
    opacity: interpolateClamped(distance, [-width, 10 - width, 0, width - 250, width], [0, 0.6, 1, 0.6, 0]),
    transform: [
      { perspective: width },
      { translateX: interpolateClamped(distance, [-width, width], [-firstShift, firstShift]) },
      { translateY: interpolateClamped(y, [0, height], [0, height]) },
      { scale: interpolateClamped(y, [0, height], [1, 0.8]) },
      { rotateY: `${interpolateClamped(distance, [-width, width], [-60, 60])}deg` },
      {
        translateX: interpolateClamped(
          distance,
          [-width, 0.1 - width, width - 0.1, width],
          [-reach, -secondShift, secondShift, reach],
        ),
      },
    ],
  };
}

/** The distance to the nearest copy of a face on a cube whose faces repeat after `cycle`. */
export function wrapped(distance: number, cycle: number): number {
  'worklet';
  return distance - cycle * Math.round(distance / cycle);
}

/** The face on which a drag from `page` settles; it may lie one beyond the first or the last. */
export function targetPage(page: number, travel: number, width: number): number {
  if (travel > 0) return travel + TURN_BIAS >= width / 2 ? page - 1 : page;
  return travel < 0 && TURN_BIAS - travel > width / 2 ? page + 1 : page;
}

/**
 * Where a face is drawn for a finger's travel. The cube takes a drag over after the finger has moved, so the face
 * catches up over the same distance again instead of jumping.
 */
export function catchUpTravel(travel: number, travelAtTakeOver: number): number {
  'worklet';
  const lagShare = 1 - Math.abs(travel - travelAtTakeOver) / Math.max(Math.abs(travelAtTakeOver), 1);
  return travel - travelAtTakeOver * Math.max(0, lagShare);
}
