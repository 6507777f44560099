/** No-op on phones. */
export const spaceKey = (_onPress: () => void): object => ({});
export const arrowKeys = (_options?: { isChoosing?: boolean }): object => ({});
