/** The build writes the app's manifest into this variable. */
const manifest: { version?: string } = JSON.parse(process.env.APP_MANIFEST || '{}');

export const installedVersion: string = manifest.version ?? '0.0.0';
export const readableVersion = installedVersion;
export const canBeOutdated = false;

/** When the browser began to load the page, in milliseconds since the epoch. */
export const nativeStartTime = (): number => performance.timeOrigin;
