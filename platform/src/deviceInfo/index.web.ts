/** Browsers no longer tell the true version of the operating system. */
export const systemVersion: string = 'browser';

export const buildNumber: string = '0';

export const getVendorId = async (): Promise<string | null> => null;
