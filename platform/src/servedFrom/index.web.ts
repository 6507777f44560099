/** The page's origin, which also serves the back end. */
export const servedFrom: string = globalThis.location?.origin ?? '';
