import { Image } from 'expo-image';

/** On disk only: decoded, the large pictures would fill the memory cache. */
export const prefetchPicture = (url: string): Promise<boolean> => Image.prefetch(url, 'disk');
