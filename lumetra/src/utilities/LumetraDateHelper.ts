export interface ILumetraDateHelper {
  /** The earliest and the latest of the dates; two invalid dates for an empty list. */
  findMinMax(dates: readonly Date[]): { min: Date; max: Date };
}

export class LumetraDateHelper implements ILumetraDateHelper {
  findMinMax(dates: readonly Date[]): { min: Date; max: Date } {
    if (dates.length === 0) return { min: new Date(NaN), max: new Date(NaN) };
    const times = dates.map(Number);
    return { min: new Date(Math.min(...times)), max: new Date(Math.max(...times)) };
  }
}
