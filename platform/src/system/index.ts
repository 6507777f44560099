import { Platform } from 'react-native';

export type SystemName = 'android' | 'ios';

/** The operating system whose conventions the app follows. */
export const systemName: SystemName = Platform.OS === 'ios' ? 'ios' : 'android';

/** API level of the Android system; 0 elsewhere. */
export const androidApiLevel = Platform.OS === 'android' ? Number(Platform.Version) : 0;
