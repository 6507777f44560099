import type { ImageSourcePropType } from 'react-native';

import {
  ClockSticker,
  DoneSticker,
  EditSticker,
  FlameSticker,
  LoveSticker,
  OkSticker,
  QuestionSticker,
  RocketSticker,
  SmileySticker,
  StarSticker,
  ThinkSticker,
  WowSticker,
} from '#/assets/stickers';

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

/** What a person can put on a habit, in the order of the choice. */
export const STICKER_DATA: readonly { id: StickerType; component: ImageSourcePropType }[] = [
  { id: StickerType.Done, component: DoneSticker },
  { id: StickerType.Love, component: LoveSticker },
  { id: StickerType.Ok, component: OkSticker },
  { id: StickerType.Rocket, component: RocketSticker },
  { id: StickerType.Wow, component: WowSticker },
  { id: StickerType.Flame, component: FlameSticker },
  { id: StickerType.Star, component: StarSticker },
  { id: StickerType.Clock, component: ClockSticker },
  { id: StickerType.Smiley, component: SmileySticker },
  { id: StickerType.Think, component: ThinkSticker },
  { id: StickerType.Edit, component: EditSticker },
  { id: StickerType.Question, component: QuestionSticker },
];

/** The picture of a habit's `sticker`; null for a name that has none. */
export const getStickerComponentById = (id: string | null): ImageSourcePropType | null =>
  STICKER_DATA.find((sticker) => sticker.id === id)?.component ?? null;
