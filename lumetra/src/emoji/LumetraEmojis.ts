import type { ImageSourcePropType } from 'react-native';

import { pictures } from './pictures';

export type LumetraEmoji = ImageSourcePropType;

/** The emoji images by the keys that habits store. Any other key gives undefined, including "constructor". */
export const LumetraEmojis: Readonly<Record<string, LumetraEmoji | undefined>> = Object.assign(
  Object.create(null),
  pictures,
);
