import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

/** Dotted version of the installed build. */
export const installedVersion: string = nativeApplicationVersion ?? '0.0.0';

/** The version with the build number, for display. */
export const readableVersion: string = [installedVersion, nativeBuildVersion].filter(Boolean).join('.');

/** A browser gets the newest version with every page. */
export const canBeOutdated: boolean = true;

/** When the system started the app, in milliseconds since the epoch; 0 when it is unknown. */
export function nativeStartTime(): number {
  const { startTime } = (performance as { rnStartupTiming?: { startTime?: number } }).rnStartupTiming ?? {};
  return startTime ? Date.now() - (performance.now() - startTime) : 0;
}
