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

const exit = (SlideOut: typeof SlideOutLeft | typeof SlideOutRight, position: number) =>
  SlideOut.delay(position * EXIT_DELAY)
    .duration(EXIT_TIME)
    .easing(SPEEDING_UP);

/** By position on the page. All are over before the page itself moves. */
export const PREDEFINED_EXITING_ANIMATIONS = [0, 1, 2, 3].map((position) => ({
  forward: exit(SlideOutLeft, position),
  backward: exit(SlideOutRight, position),
}));

export function getCustomExitingAnimation(position: number, forward: boolean) {
  return PREDEFINED_EXITING_ANIMATIONS[position]?.[forward === IS_RTL ? 'backward' : 'forward'];
}
