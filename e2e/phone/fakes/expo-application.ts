export const nativeApplicationVersion = '1.0.0';
export const applicationId = 'app.orlenta.habits';
export const nativeBuildVersion = '7';

export const getIosIdForVendorAsync = async () => 'vendor-id';

/** Installed by hand, not from Google Play. */
export const getInstallReferrerAsync = () => Promise.reject(new Error('Install referrer unavailable'));
