import { Image } from '@orlenta/platform';
import type { ImageRequireSource } from 'react-native';

import type { LumetraEmoji } from './LumetraEmojis';

export interface EmojiPictureProps {
  emoji: LumetraEmoji;
  side: number;
}

export function EmojiPicture({ emoji, side }: EmojiPictureProps) {
  return (
    <Image accessibilityLabel="" source={emoji as ImageRequireSource} style={{ width: side, height: side }} />
  );
}
