/** Phones need no keys. */
export const spaceKey = (_onPress: () => void): object => ({});
export const arrowKeys = (_options?: { isChoosing?: boolean }): object => ({});
