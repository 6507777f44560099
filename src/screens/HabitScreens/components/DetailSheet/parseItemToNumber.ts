/** Reads a wheel entry's value as a number. For wheels with text values; the editor's own wheels hold numbers. */
export function parseItemToNumber(value: unknown): number | undefined {
  if (typeof value === 'number') return value;
  const parsed = typeof value === 'string' ? Number.parseFloat(value) : NaN;
  return Number.isNaN(parsed) ? undefined : parsed;
}
