/* eslint-disable @typescript-eslint/no-require-imports -- an import for each would double this table in the bundle */
import type { ImageSourcePropType } from 'react-native';

/** Written by lumetra/scripts/emoji/copyPictures.ts. */
export const stickerPictures = {
  DoneSticker: require('./Done.webp'),
  LoveSticker: require('./Love.webp'),
  OkSticker: require('./Ok.webp'),
  RocketSticker: require('./Rocket.webp'),
  WowSticker: require('./Wow.webp'),
  FlameSticker: require('./Flame.webp'),
  StarSticker: require('./Star.webp'),
  ClockSticker: require('./Clock.webp'),
  SmileySticker: require('./Smiley.webp'),
  ThinkSticker: require('./Think.webp'),
  EditSticker: require('./Edit.webp'),
  QuestionSticker: require('./Question.webp'),
  CheckmarkSticker: require('./Checkmark.webp'),
  SnowFlakeSticker: require('./SnowFlake.webp'),
} satisfies Record<string, ImageSourcePropType>;
