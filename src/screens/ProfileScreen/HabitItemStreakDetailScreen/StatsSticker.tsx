import { scaleWidth } from '@orlenta/lumetra';

import { stickerPictures } from '#/assets/stickers';
import { Picture } from '#/components/Picture';
import { StickerType } from '#/services/habits/records';

export const StatsSticker = ({ type }: { type: StickerType }) => (
  <Picture
    source={type === StickerType.Checkmark ? stickerPictures.CheckmarkSticker : stickerPictures.ClockSticker}
    size={scaleWidth(24)}
  />
);
