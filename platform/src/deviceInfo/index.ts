import { getIosIdForVendorAsync } from 'expo-application';
import { Platform } from 'react-native';

/** The version of the operating system, such as "17.4". */
export const systemVersion: string =
  Platform.OS === 'android' ? Platform.constants.Release : String(Platform.Version);

/** The iOS identifier for vendor; null elsewhere. */
export const getVendorId = async (): Promise<string | null> =>
  Platform.OS === 'ios' ? getIosIdForVendorAsync() : null;
