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

/** Over before the page itself moves, also for the last of four things. */
export function getCustomExitingAnimation(position: number, forward: boolean) {
  const SlideOut = forward === IS_RTL ? SlideOutRight : SlideOutLeft;
  return SlideOut.delay(position * EXIT_DELAY)
    .duration(EXIT_TIME)
    .easing(SPEEDING_UP);
}
