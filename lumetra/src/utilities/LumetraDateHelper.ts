export class LumetraDateHelper {
  /** The earliest and the latest of the dates; two invalid dates when there is none. */
  findMinMax(dates: readonly Date[]): { min: Date; max: Date } {
    if (dates.length === 0) return { min: new Date(NaN), max: new Date(NaN) };
    const times = dates.map(Number);
    return { min: new Date(Math.min(...times)), max: new Date(Math.max(...times)) };
  }
}
