import { expo } from '../../../app.json';

export const installedVersion = expo.version;
export const readableVersion = installedVersion;
export const canBeOutdated = false;

/** When the browser began to load the page, in milliseconds since the epoch. */
export const nativeStartTime = (): number => performance.timeOrigin;
