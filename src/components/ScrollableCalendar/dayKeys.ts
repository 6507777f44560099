/** Only browsers have a keyboard focus. */
export const dayKeys: object = {};
