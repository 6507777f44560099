import { clamp } from './clamp';

type Range = readonly [start: number, end: number];

interface Interpolation {
  inputValue: number;
  inputRange: Range;
  outputRange: Range;
}

export class LumetraMathHelper {
  clamp(x: number, min: number, max: number): number {
    return clamp(x, min, max);
  }

  lerp(a: number, b: number, t: number): number {
    return a * (1 - t) + b * t;
  }

  /** The position of x between a and b, clamped to 0 to 1. */
  invlerp(a: number, b: number, x: number): number {
    return this.clamp((x - a) / (b - a), 0, 1);
  }

  /** Maps one range to another, clamped to the output range. */
  interpolate({ inputValue, inputRange, outputRange }: Interpolation): number {
    return this.lerp(...outputRange, this.invlerp(...inputRange, inputValue));
  }
}

/** An `inputValue` takes precedence over the number's own value. */
type InterpolationRanges = Omit<Interpolation, 'inputValue'> & { inputValue?: number };

export interface ILumetraInterpolatableNumber {
  value: number;
  interpolate(ranges: InterpolationRanges): number;
}

export class LumetraInterpolatableNumber implements ILumetraInterpolatableNumber {
  constructor(public value = 0) {}

  interpolate({ inputValue = this.value, ...ranges }: InterpolationRanges): number {
    return new LumetraMathHelper().interpolate({ ...ranges, inputValue });
  }
}
