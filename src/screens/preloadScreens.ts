/** Phones have all code at hand. */
export const preloadScreens = (): void => {};
