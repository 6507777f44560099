/** Browsers no longer tell the true version of the operating system. */
export const systemVersion: string = 'browser';

export const getVendorId = async (): Promise<string | null> => null;
