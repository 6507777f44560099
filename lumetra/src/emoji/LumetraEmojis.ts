import type { ImageSourcePropType } from 'react-native';

import { pictures } from './pictures';

export type LumetraEmoji = ImageSourcePropType;

/**
 * The emoji pictures by the keys under which habits store them. Any other text gives nothing, "constructor" too.
 */
export const LumetraEmojis: Readonly<Record<string, LumetraEmoji | undefined>> = Object.assign(
  Object.create(null),
  pictures,
);
