import { Easing, SlideInLeft, SlideInRight, SlideOutLeft, SlideOutRight } from 'react-native-reanimated';

import { IS_RTL } from '#/constants/AppConstantsIndex';

/** The stagger between the entering animations of successive views, in milliseconds. */
export const IN_BETWEEN_ANIMATION_DELAY = 60;

const ENTER_MS = 350;
const EXIT_MS = 140;
const EXIT_STAGGER_MS = 20;
export const EASE_OUT = Easing.bezier(0.2, 0.8, 0.2, 1);
const EASE_IN = Easing.bezier(0.6, 0, 0.9, 0.6);

/** From the side where the next page lies, or from the other one on the way back. */
export function getSlideInAnimation(forward: boolean) {
  const SlideIn = forward === IS_RTL ? SlideInLeft : SlideInRight;
  return SlideIn.duration(ENTER_MS).easing(EASE_OUT);
}

/** One entry for each position in a list. Even the last one ends before the page itself moves. */
export const PREDEFINED_EXITING_ANIMATIONS = [0, 1, 2, 3].map((position) => ({
  forward: SlideOutLeft.delay(position * EXIT_STAGGER_MS)
    .duration(EXIT_MS)
    .easing(EASE_IN),
  backward: SlideOutRight.delay(position * EXIT_STAGGER_MS)
    .duration(EXIT_MS)
    .easing(EASE_IN),
}));

/** Positions beyond the table use its last entry. */
export function getCustomExitingAnimation(position: number, forward: boolean) {
  const animations = PREDEFINED_EXITING_ANIMATIONS[position] ?? PREDEFINED_EXITING_ANIMATIONS.at(-1)!;
  return forward === IS_RTL ? animations.backward : animations.forward;
}
