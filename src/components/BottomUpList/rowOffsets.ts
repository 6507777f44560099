/** The lower edge of each row, measured from the bottom, followed by the upper edge of the last one. */
export function rowOffsets<Item>(
  data: readonly Item[],
  getHeight: (item: Item) => number,
  bottomSpace = 0,
): number[] {
  const offsets = [bottomSpace];
  for (const item of data) offsets.push(offsets.at(-1)! + getHeight(item));
  return offsets;
}

/** The index of the row at an offset. Beyond either end it is the nearest row. */
export function rowAt(offsets: readonly number[], offset: number): number {
  const index = offsets.findLastIndex((edge) => edge <= offset);
  return Math.max(0, Math.min(index, offsets.length - 2));
}
