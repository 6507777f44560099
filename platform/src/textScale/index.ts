/**
 * How much larger than usual the person wants text, as far as the app must see to it itself.
 * The text controls of a phone follow the system's setting alone.
 */
export const textScale: number = 1;
