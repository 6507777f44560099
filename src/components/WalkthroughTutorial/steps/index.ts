export { WalkthroughTutorialThanksStep, WalkthroughTutorialWelcomeStep } from './panelSteps';
export {
  WalkthroughTutorialAddToMyRoutineButtonStep,
  WalkthroughTutorialClickCalendarStep,
  WalkthroughTutorialClickDiscoverStep,
  WalkthroughTutorialRoutineSaveButtonStep,
} from './pressSteps';
export { WalkthroughTutorialConfettiStep } from './WalkthroughTutorialConfettiStep';
export { WalkthroughTutorialHabitItemSwipeStep } from './WalkthroughTutorialHabitItemSwipeStep';
export { WalkthroughTutorialRoutinesStep } from './WalkthroughTutorialRoutinesStep';
