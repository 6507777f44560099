export {
  getCustomExitingAnimation,
  getSlideInAnimation,
  IN_BETWEEN_ANIMATION_DELAY,
  PREDEFINED_EXITING_ANIMATIONS,
  SLOWING_DOWN,
} from './animations';
export { OnboardingSelection } from './OnboardingSelection';
