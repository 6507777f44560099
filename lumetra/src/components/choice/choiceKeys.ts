/** No-ops on phones. */
export const spaceKey: object = {};
export const ARROW_STEPS: Partial<Record<string, number>> = {};
export function leaveGroup(_group: object, _controls: string): void {}
export const arrowKeys = (_options?: { isChoosing?: boolean }): object => ({});
