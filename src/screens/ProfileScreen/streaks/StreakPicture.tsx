import { ICON_SIZE_MAPPING, type IconSize, LumetraEmojiIcon, LumetraEmojis } from '@orlenta/lumetra';

import { stickerPictures } from '#/assets/stickers';
import { Picture } from '#/components/Picture';

/** A snowflake for a streak of 0, else a fire. */
export const StreakPicture = ({ streak, size }: { streak?: number; size: IconSize }) =>
  streak === 0 ? (
    <Picture source={stickerPictures.SnowFlakeSticker} size={ICON_SIZE_MAPPING[size]} />
  ) : (
    <LumetraEmojiIcon emoji={LumetraEmojis.fireSticker} size={size} />
  );
