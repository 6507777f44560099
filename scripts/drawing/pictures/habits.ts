import { box, oval } from '../kit/curves';
import { drawing, fill } from '../kit/nodes';

/** Light behind a habit's card, drawn to be blurred. */
const HabitBlurryBackground = drawing(
  375,
  278,
  fill('#FFF4E5', box(0, 0, 375, 278)),
  fill('#FFE3B8', oval(80, 70, 92)),
  fill('#FFD6D1', oval(300, 52, 84)),
  fill('#E6DDFB', oval(196, 168, 88)),
  fill('#DDF3CC', oval(352, 190, 64)),
  fill('#D2EFFD', oval(18, 196, 60)),
);

export const drawings = { HabitBlurryBackground };
