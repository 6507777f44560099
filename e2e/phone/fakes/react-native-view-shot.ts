import { Platform } from 'react-native';

/** Android writes to the storage with more free space, here a card that the share sheet can't read. */
export const captureRef = async () =>
  Platform.OS === 'android' ? 'file:///card/capture.png' : '/caches/capture.png';
