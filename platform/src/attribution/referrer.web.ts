/** Read before the navigation rewrites the address. */
const query = globalThis.location?.search ?? '';

/** The query of the address that opened the app. */
export const readReferrer = async (_isFirstLaunch: boolean): Promise<string> => query;
