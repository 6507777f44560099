/** Not a worklet: it cannot be called in animated styles or gesture callbacks. */
export const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);
