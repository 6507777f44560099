import type { ImageSourcePropType } from 'react-native';

/** The emoji pictures by the keys under which habits store them. */
export const LumetraEmojis: Readonly<Record<string, ImageSourcePropType | undefined>> = {};
