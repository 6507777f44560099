import { getInstallReferrerAsync } from 'expo-application';
import { Platform } from 'react-native';

/** The query of the store link that led to the install. Only Google Play passes it on. */
export async function readReferrer(isFirstLaunch: boolean): Promise<string> {
  if (Platform.OS !== 'android' || !isFirstLaunch) return '';
  // Rejects on a phone without Google Play, which has no referrer.
  return getInstallReferrerAsync().catch(() => '');
}
