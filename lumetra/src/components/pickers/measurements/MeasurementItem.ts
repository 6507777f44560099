/** One entry of a ruler or a wheel. Lists of them are sorted by ascending value. */
export interface MeasurementItem {
  value: number;
  displayValue: string;
}

/** Every number from `first` to `last`, both included, with `perUnit` entries to a whole unit. */
export function listMeasurements(first: number, last: number, perUnit = 1): MeasurementItem[] {
  return Array.from({ length: (last - first) * perUnit + 1 }, (_, index) => {
    // A single division gives exactly the number that a literal such as 65.3 is.
    const value = (first * perUnit + index) / perUnit;
    return { value, displayValue: String(value) };
  });
}

/** -1 when no entry has exactly this value. */
export const indexOfValue = (list: readonly MeasurementItem[], value: number): number =>
  list.findIndex((item) => item.value === value);

/** The first entry that is not below the value; the last entry for a value beyond the list. */
export function clampedIndexOfValue(list: readonly MeasurementItem[], value: number): number {
  const index = list.findIndex((item) => item.value >= value);
  return index < 0 ? list.length - 1 : index;
}
