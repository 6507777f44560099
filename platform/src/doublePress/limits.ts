/** A press that follows another one within this time and distance may be the second half of a double press. */
export const DOUBLE_PRESS_MS = 500;
export const DOUBLE_PRESS_DISTANCE = 40;
