/** A benchmark result with its budget. */
export interface Figure {
  what: string;
  value: number;
  unit: 'kB' | 'MB' | 'ms' | 'frames';
  atMost: number;
}

export function median(values: number[]): number {
  const sorted = [...values].sort((a, b) => a - b);
  return sorted[Math.floor(sorted.length / 2)] ?? 0;
}
