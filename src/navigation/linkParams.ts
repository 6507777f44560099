// Parameters of a route may come from a link: any string, an array when the link repeats them, or undefined.

/** The parameter as one string, or undefined. */
export function textParam(value: unknown): string | undefined {
  const first: unknown = Array.isArray(value) ? value[0] : value;
  return typeof first === 'string' && first !== '' ? first : undefined;
}

/** The parameter when the app passed it as an object, which no link can do. */
export function objectParam<Value extends object>(value: Value | undefined): Value | undefined {
  return typeof value === 'object' && !Array.isArray(value) ? value : undefined;
}

/** The parameter as a date, or undefined when it is missing or invalid. */
export function dateParam(value: unknown): Date | undefined {
  // A date without a time would be read as UTC, which is the day before in the Americas.
  const text = textParam(value)?.replace(/^\d{4}-\d\d-\d\d$/, '$&T00:00');
  const date = value instanceof Date ? value : new Date(text ?? NaN);
  return Number.isNaN(date.getTime()) ? undefined : date;
}
