import { Image, type ImageSourcePropType } from 'react-native';

/** The address under which the system's image loader finds a bundled picture. */
export const imageUriOf = (picture: ImageSourcePropType): string => Image.resolveAssetSource(picture).uri;
