/** Phones need no keys. */
export const swipeKeys = (_move: (direction: 1 | -1) => void): object => ({});
