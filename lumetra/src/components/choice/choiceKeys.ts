/** Phones need no keys. */
export const spaceKey = (_onPress: () => void): object => ({});
export const arrowKeys = (): object => ({});
