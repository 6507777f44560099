export enum WalkthroughTutorialStepId {
  /** Between two steps: the app is dimmed and takes no taps. */
  IDLE_STEP = 'IDLE_STEP',
  /** Between two steps: the app looks as usual and takes no taps. */
  IDLE_STEP_WITHOUT_OVERLAY = 'IDLE_STEP_WITHOUT_OVERLAY',
  WELCOME = 'WELCOME',
  CLICK_DISCOVER = 'CLICK_DISCOVER',
  ROUTINES = 'ROUTINES',
  ADD_TO_MY_ROUTINE_BUTTON = 'ADD_TO_MY_ROUTINE_BUTTON',
  ROUTINE_SAVE_BUTTON = 'ROUTINE_SAVE_BUTTON',
  CONFETTI = 'CONFETTI',
  HABIT_ITEM_SWIPE = 'HABIT_ITEM_SWIPE',
  CLICK_CALENDAR = 'CLICK_CALENDAR',
  THANKS = 'THANKS',
}
