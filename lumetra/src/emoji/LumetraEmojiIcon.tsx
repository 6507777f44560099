import { View, type ViewProps } from 'react-native';

import { ICON_SIZE_MAPPING, type IconSize } from '../theme';
import { EmojiPicture } from './EmojiPicture';
import type { LumetraEmoji } from './LumetraEmojis';

export interface LumetraEmojiIconProps extends ViewProps {
  /** An image from `LumetraEmojis`; without one it renders an empty square of the same size. */
  emoji?: LumetraEmoji;
  size?: IconSize;
}

export function LumetraEmojiIcon({ emoji, size = 'default', ...rest }: LumetraEmojiIconProps) {
  const side = ICON_SIZE_MAPPING[size];
  return (
    <View {...rest}>
      {emoji ? <EmojiPicture emoji={emoji} side={side} /> : <View style={{ width: side, height: side }} />}
    </View>
  );
}
