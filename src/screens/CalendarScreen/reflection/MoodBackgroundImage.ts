import {
  BadBackground,
  GoodBackground,
  GreatBackground,
  NotGreatBackground,
  OkayBackground,
} from '#/assets/illustrations/MoodBackgroundIllustrations';
import { MoodType } from '#/services/journal/reflection';

export const MoodBackgroundImage = {
  [MoodType.Great]: GreatBackground,
  [MoodType.Good]: GoodBackground,
  [MoodType.Okay]: OkayBackground,
  [MoodType.NotGreat]: NotGreatBackground,
  [MoodType.Bad]: BadBackground,
};
