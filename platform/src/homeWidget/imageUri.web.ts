import type { ImageSourcePropType, ImageURISource } from 'react-native';

export const imageUriOf = (picture: ImageSourcePropType): string => (picture as ImageURISource).uri ?? '';
