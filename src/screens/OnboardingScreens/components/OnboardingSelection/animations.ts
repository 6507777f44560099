import { Easing, SlideInLeft, SlideInRight, SlideOutLeft, SlideOutRight } from 'react-native-reanimated';

import { IS_RTL } from '#/constants/AppConstantsIndex';

/** Between the entrances of two things that follow each other, in milliseconds. */
export const IN_BETWEEN_ANIMATION_DELAY = 60;

const ENTRANCE_TIME = 350;
const EXIT_TIME = 140;
const EXIT_DELAY = 20;
export const SLOWING_DOWN = Easing.bezier(0.2, 0.8, 0.2, 1);
const SPEEDING_UP = Easing.bezier(0.6, 0, 0.9, 0.6);

/** From the side where the next page lies, or from the other one on the way back. */
export function getSlideInAnimation(forward: boolean) {
  const SlideIn = forward === IS_RTL ? SlideInLeft : SlideInRight;
  return SlideIn.duration(ENTRANCE_TIME).easing(SLOWING_DOWN);
}

/** One entry for each position in a list. Even the last one ends before the page itself moves. */
export const PREDEFINED_EXITING_ANIMATIONS = [0, 1, 2, 3].map((position) => ({
  forward: SlideOutLeft.delay(position * EXIT_DELAY)
    .duration(EXIT_TIME)
    .easing(SPEEDING_UP),
  backward: SlideOutRight.delay(position * EXIT_DELAY)
    .duration(EXIT_TIME)
    .easing(SPEEDING_UP),
}));

/** Positions beyond the table use its last entry. */
export function getCustomExitingAnimation(position: number, forward: boolean) {
  const animations = PREDEFINED_EXITING_ANIMATIONS[position] ?? PREDEFINED_EXITING_ANIMATIONS.at(-1)!;
  return forward === IS_RTL ? animations.backward : animations.forward;
}
