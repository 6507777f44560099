/** Browsers no longer report the real version of the operating system. */
export const systemVersion: string = 'browser';

export const getVendorId = async (): Promise<string | null> => null;
