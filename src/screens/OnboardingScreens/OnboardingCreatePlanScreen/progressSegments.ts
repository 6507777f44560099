import { clamp } from '@orlenta/lumetra';

import { IS_ANDROID } from '#/constants/AppConstantsIndex';

interface ProgressSegment {
  /** Percent at the start and at the end. */
  from: number;
  to: number;
  /** Milliseconds. */
  duration: number;
}

const ANDROID_SEGMENTS: readonly ProgressSegment[] = [{ from: 0, to: 100, duration: 4000 }];

/** The speed varies between segments so that the progress looks like real work. */
const IOS_SEGMENTS: readonly ProgressSegment[] = [
  { from: 0, to: 10, duration: 2200 },
  { from: 10, to: 25, duration: 1000 },
  { from: 25, to: 45, duration: 2500 },
  { from: 45, to: 75, duration: 1800 },
  { from: 75, to: 100, duration: 3500 },
];

/** Milliseconds from the start until the percentage is reached. */
export const getPercentTimeMs = (percent: number): number =>
  (IS_ANDROID ? ANDROID_SEGMENTS : IOS_SEGMENTS).reduce((time, { from, to, duration }) => {
    const part = (percent - from) / (to - from);
    return time + duration * clamp(part, 0, 1);
  }, 0);
