import { oval } from '../kit/curves';
import { clipped, drawing, fill } from '../kit/nodes';

const ground = (color: string) => clipped(375, 376, fill(color, oval(187.5, 76, 299)));

export const drawings = {
  'onboarding/Secret': ground('#FFF0DB'),
  'onboarding/Efforts': ground('#E9E9FA'),
  'onboarding/Science': ground('#F7D6E6'),
  'onboarding/Sleep': ground('#7279D4'),
  'onboarding/Wellness': ground('#F4D7B8'),
  'onboarding/Focus': ground('#7A8AC3'),
  'onboarding/Intro': drawing(261, 219, fill('#E9E9FA', oval(130, 110, 100))),
};
