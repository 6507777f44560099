import type { ReactNode } from 'react';

export interface ChartSeries<Item> {
  /** Oldest first. The last items are drawn; a short series is filled up at its end. */
  data: readonly Item[];
  /** The field that labels a column. */
  x: keyof Item;
  /** The field with the value: a number, a numeric text or null. */
  y: keyof Item;
}

/** Draws one slot. A filler item has only its `x` (empty) and its `y` (0). */
export type RenderSlot<Item> = (slot: { item: Item; index: number; arr: Item[] }) => ReactNode;

/** Prevents a division by zero for an empty series. */
const MIN_SCALE_MAX = 0.000001;

export class ChartDataNormalizer {
  /** Exactly `count` items: the last ones of a long series, or a short one followed by fillers. */
  fill<Item>(data: readonly Item[], count: number, filler: Item): Item[] {
    if (data.length >= count) return data.slice(data.length - count);
    return [...data, ...Array.from({ length: count - data.length }, () => filler)];
  }
}

export const fitSeries = <Item>({ data, x, y }: ChartSeries<Item>, count: number): Item[] =>
  new ChartDataNormalizer().fill(data, count, { [x]: '', [y]: 0 } as Item);

export const toChartValue = (value: unknown): number => Number(value) || 0;

/** The scale comes from the whole series, also from items that are not drawn. */
export function useChartCoreValues<Item>({ data, y }: Omit<ChartSeries<Item>, 'x'>) {
  const values = data.map((item) => toChartValue(item[y]));
  return { max: Math.max(MIN_SCALE_MAX, ...values), isEmptyState: values.every((value) => value === 0) };
}

/** The whole numbers of a y-axis, from the bottom up. */
export const getAxisValues = (max: number, intervals: number, round: (value: number) => number): number[] =>
  Array.from({ length: intervals + 1 }, (_, index) => round(index * (max / intervals)));

/** How far below the top of its column a tooltip starts, in percent of the column's height. */
export function getTooltipTopPercent(value: number, max: number): number {
  const percent = (100 * value) / max;
  return percent > 99 ? 10 : Math.floor(110 - percent);
}
