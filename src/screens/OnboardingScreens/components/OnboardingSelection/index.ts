export {
  getCustomExitingAnimation,
  getSlideInAnimation,
  IN_BETWEEN_ANIMATION_DELAY,
  PREDEFINED_EXITING_ANIMATIONS,
} from './animations';
export { OnboardingSelection } from './OnboardingSelection';
