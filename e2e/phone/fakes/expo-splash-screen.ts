export function setOptions(): void {}
export const preventAutoHideAsync = async () => true;
export const hideAsync = async () => {};
