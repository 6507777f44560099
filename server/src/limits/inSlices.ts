import { setImmediate } from 'node:timers/promises';

const SLICE_MS = 10;

/**
 * Like `map`, but lets other requests run in between when it takes long. They do one step each in a pause, or as many as
 * there is time for if it lasts.
 */
export async function mapInSlices<Item, Result>(
  items: Iterable<Item>,
  transform: (item: Item) => Result,
  pause: () => Promise<unknown> = setImmediate,
): Promise<Result[]> {
  const results: Result[] = [];
  let sliceEnd = performance.now() + SLICE_MS;
  for (const item of items) {
    results.push(transform(item));
    if (performance.now() < sliceEnd) continue;
    await pause();
    sliceEnd = performance.now() + SLICE_MS;
  }
  return results;
}

/** Splits items into batches of about `maxWeight`, so that no single query holds the database for long. */
export function inBatches<Item>(
  items: Item[],
  weightOf: (item: Item) => number,
  maxWeight: number,
): Item[][] {
  const batches: Item[][] = [];
  let weight = Infinity;
  for (const item of items) {
    if (weight + weightOf(item) > maxWeight) {
      batches.push([]);
      weight = 0;
    }
    batches.at(-1)!.push(item);
    weight += weightOf(item);
  }
  return batches;
}
