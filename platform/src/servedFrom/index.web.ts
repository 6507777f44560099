/** The address that the app came from; its back end answers there too. */
export const servedFrom: string = globalThis.location?.origin ?? '';
