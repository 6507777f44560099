import type { HabitStickerRequest } from '@orlenta/contract';
import { messageOf } from '@orlenta/lumetra';

import { PubSubToken } from '#/constants/AppConstantsIndex';

/** Carries the habit's identifier. */
export class HabitItemDeletedPubSubData extends messageOf<string>(PubSubToken.HABIT_ITEM_DELETED) {}
export class HabitItemStickerUpdatedPubSubData extends messageOf<HabitStickerRequest>(
  PubSubToken.HABIT_STICKER_UPDATED,
) {}
export class HabitItemStickerDeletedPubSubData extends messageOf<Pick<HabitStickerRequest, 'habitId'>>(
  PubSubToken.HABIT_STICKER_DELETED,
) {}
