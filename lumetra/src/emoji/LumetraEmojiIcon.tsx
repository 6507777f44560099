import { Image, View, type ImageSourcePropType, type ViewProps } from 'react-native';

import type { IconSize } from '../icons';
import { scaleWidth } from '../scaling';

const sides = { smaller: 12, small: 16, medium: 20, default: 24, big: 28, large: 32, massive: 48 };

export interface LumetraEmojiIconProps extends ViewProps {
  /** A picture of `LumetraEmojis`; without one an empty square keeps the place. */
  emoji?: ImageSourcePropType;
  size?: IconSize;
}

export function LumetraEmojiIcon({ emoji, size = 'default', ...rest }: LumetraEmojiIconProps) {
  const side = scaleWidth(sides[size]);
  return (
    <View {...rest}>
      <Image source={emoji} style={{ width: side, height: side }} />
    </View>
  );
}
