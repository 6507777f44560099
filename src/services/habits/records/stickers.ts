import type { ImageSourcePropType } from 'react-native';

import { stickerPictures } from '#/assets/stickers';

export enum StickerType {
  Clock = 'Clock',
  Done = 'Done',
  Edit = 'Edit',
  Flame = 'Flame',
  Think = 'Think',
  Love = 'Love',
  Ok = 'Ok',
  Question = 'Question',
  Smiley = 'Smiley',
  Star = 'Star',
  Wow = 'Wow',
  Rocket = 'Rocket',
  /** Marks statistics; nobody can put it on a habit. */
  Checkmark = 'Checkmark',
}

/** The stickers that a user can put on a habit, in the order of the sticker sheet. */
export const STICKER_DATA: readonly { id: StickerType; component: ImageSourcePropType }[] = [
  { id: StickerType.Done, component: stickerPictures.DoneSticker },
  { id: StickerType.Love, component: stickerPictures.LoveSticker },
  { id: StickerType.Ok, component: stickerPictures.OkSticker },
  { id: StickerType.Rocket, component: stickerPictures.RocketSticker },
  { id: StickerType.Wow, component: stickerPictures.WowSticker },
  { id: StickerType.Flame, component: stickerPictures.FlameSticker },
  { id: StickerType.Star, component: stickerPictures.StarSticker },
  { id: StickerType.Clock, component: stickerPictures.ClockSticker },
  { id: StickerType.Smiley, component: stickerPictures.SmileySticker },
  { id: StickerType.Think, component: stickerPictures.ThinkSticker },
  { id: StickerType.Edit, component: stickerPictures.EditSticker },
  { id: StickerType.Question, component: stickerPictures.QuestionSticker },
];

/** The picture of a habit's `sticker`; null for a name that has none. */
export const getStickerComponentById = (id: string | null): ImageSourcePropType | null =>
  STICKER_DATA.find((sticker) => sticker.id === id)?.component ?? null;
