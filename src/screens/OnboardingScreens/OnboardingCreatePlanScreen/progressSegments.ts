import { IS_ANDROID } from '#/constants/AppConstantsIndex';

const BASE_DURATION_MS = 10_000;

interface ProgressSegment {
  /** The segment's duration as a share of the base duration. */
  durationWeight: number;
  /** Percent at the start and at the end. */
  from: number;
  to: number;
}

const ANDROID_SEGMENTS: readonly ProgressSegment[] = [{ durationWeight: 0.4, from: 0, to: 100 }];

/** The speed varies between segments so that the progress looks like real work. */
const IOS_SEGMENTS: readonly ProgressSegment[] = [
  { durationWeight: 0.22, from: 0, to: 10 },
  { durationWeight: 0.1, from: 10, to: 25 },
  { durationWeight: 0.25, from: 25, to: 45 },
  { durationWeight: 0.18, from: 45, to: 75 },
  { durationWeight: 0.35, from: 75, to: 100 },
];

/** How long a percentage stays on screen. */
function getIntervalMs(percent: number): number {
  const segments = IS_ANDROID ? ANDROID_SEGMENTS : IOS_SEGMENTS;
  const { durationWeight, from, to } = segments.find((segment) => percent <= segment.to)!;
  return (durationWeight * BASE_DURATION_MS) / (to - from);
}

/** Milliseconds from the start until the percentage is reached. */
export function getPercentTimeMs(percent: number): number {
  let timeMs = 0;
  for (let earlier = 0; earlier < percent; earlier++) timeMs += getIntervalMs(earlier);
  return Math.round(timeMs);
}
