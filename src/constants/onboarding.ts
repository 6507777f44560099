/** A tab of the onboarding questionnaire; the remote configuration lists them by these names. */
export enum OnboardingTabId {
  /**
   * Name and string are the same for every member. The string is what isNameOf compares with a
   * remote document, case included, so 'AGE' is known and 'age' is not. Changing a string would
   * make documents that still use the old one fail validation. The keys of
   * ONBOARDING_TABS_DISPLAY_CONFIG must match these strings as well.
   */
  CHAR_INTRO = 'CHAR_INTRO',
  GENDER = 'GENDER',
  AGE = 'AGE',
  SLEEP_DURATION = 'SLEEP_DURATION',
  GETTING_OUT_OF_BED = 'GETTING_OUT_OF_BED',
  ENERGY_LEVEL = 'ENERGY_LEVEL',
  ACTIVITY_LEVEL = 'ACTIVITY_LEVEL',
  STRESS_LEVEL = 'STRESS_LEVEL',
  LIFESTYLE_SATISFACTION = 'LIFESTYLE_SATISFACTION',
  DISTRACTION_LEVEL = 'DISTRACTION_LEVEL',
  PROCRASTINATION_LEVEL = 'PROCRASTINATION_LEVEL',
  SUPPORT_SYSTEM = 'SUPPORT_SYSTEM',
  HABIT_MOTIVATION = 'HABIT_MOTIVATION',
  STATEMENT_PROCRASTINATION = 'STATEMENT_PROCRASTINATION',
  STATEMENT_TIRED = 'STATEMENT_TIRED',
  STATEMENT_BUSY = 'STATEMENT_BUSY',
  STATEMENT_ROUTINES = 'STATEMENT_ROUTINES',
  STATEMENT_PRODUCTIVE = 'STATEMENT_PRODUCTIVE',
  STATEMENT_DEDICATION = 'STATEMENT_DEDICATION',
  PERSONAL_SUMMARY = 'PERSONAL_SUMMARY',
  FIRST_HABIT_INTRODUCTION = 'FIRST_HABIT_INTRODUCTION',
  FIRST_HABIT_START = 'FIRST_HABIT_START',
  FIRST_HABIT_COMPLETED = 'FIRST_HABIT_COMPLETED',
  VALUE_TODAY = 'VALUE_TODAY',
  VALUE_DISCOVER = 'VALUE_DISCOVER',
  VALUE_JOURNAL = 'VALUE_JOURNAL',
  JUSTIFICATION_SECRET = 'JUSTIFICATION_SECRET',
  JUSTIFICATION_EFFORTS = 'JUSTIFICATION_EFFORTS',
  JUSTIFICATION_SCIENCE = 'JUSTIFICATION_SCIENCE',
  SLEEP_JUSTIFICATION = 'SLEEP_JUSTIFICATION',
  WELLNESS_JUSTIFICATION = 'WELLNESS_JUSTIFICATION',
  FOCUS_JUSTIFICATION = 'FOCUS_JUSTIFICATION',
  STREAKS = 'STREAKS',
  GREETINGS = 'GREETINGS',
  SIGN_CONTRACT = 'SIGN_CONTRACT',
  BALANCE_JUSTIFICATION = 'BALANCE_JUSTIFICATION',
  ADHD_JUSTIFICATION = 'ADHD_JUSTIFICATION',
  HABIT_LOOP_JUSTIFICATION = 'HABIT_LOOP_JUSTIFICATION',
  BETTER_YOU_JUSTIFICATION = 'BETTER_YOU_JUSTIFICATION',
}

/** How a tab is framed by the pager. */
export interface OnboardingTabDisplay {
  footerDisplayType: 'none' | 'next' | 'yes-no' | 'sureLetsGo-no';
  backButtonType: 'back' | 'skip' | 'none';
  /** Progress header with scenery; the tab then counts in the progress bar. */
  displayProgress: boolean;
  /** "relative": in the strip at the bottom; "absolute": floating over the content. */
  footerPosition: 'relative' | 'absolute';
  /** The page has no button that could be pressed again when the end of the onboarding fails on it. */
  goesOnByItself?: true;
  /** Milliseconds from the will-blur message to the page change. */
  blurTimeout?: number;
}

/**
 * The base of all the presets below, so a value changed here reaches each tab that does not
 * override it. The optional fields are left out and read as undefined.
 */
const PAGE: OnboardingTabDisplay = {
  footerDisplayType: 'next',
  backButtonType: 'back',
  displayProgress: false,
  footerPosition: 'relative',
};
/**
 * The only preset that turns displayProgress on. With the tabs AGE, STREAKS and GENDER, just two
 * count in the progress bar.
 */
const QUESTION: OnboardingTabDisplay = {
  ...PAGE,
  footerDisplayType: 'none',
  displayProgress: true,
  blurTimeout: 200,
};
/**
 * The override has to follow the spread, otherwise the 'next' of PAGE would win.
 */
const YES_NO: OnboardingTabDisplay = { ...PAGE, footerDisplayType: 'yes-no' };
const CALL_TO_ACTION: OnboardingTabDisplay = { ...PAGE, footerDisplayType: 'sureLetsGo-no' };
const FLOATING_FOOTER: OnboardingTabDisplay = { ...PAGE, footerPosition: 'absolute' };
/**
 * Waits the same 200 milliseconds as a question before the page changes, but keeps the 'next'
 * footer and shows no progress header.
 */
const WITH_EXIT_ANIMATION: OnboardingTabDisplay = { ...PAGE, blurTimeout: 200 };

/**
 * The Record type makes the compiler demand an entry for every member of the enum, so a new tab
 * cannot be forgotten here. Tabs with the same preset share one object, so the entries must not be
 * changed at run time. Overrides build up in order: FIRST_HABIT_START starts from PAGE, gets the
 * 'absolute' position from FLOATING_FOOTER, then replaces 'next' with 'none' and 'back' with
 * 'skip'.
 */
export const ONBOARDING_TABS_DISPLAY_CONFIG: Record<OnboardingTabId, OnboardingTabDisplay> = {
  CHAR_INTRO: { ...FLOATING_FOOTER, footerDisplayType: 'none' },
  GENDER: QUESTION,
  AGE: QUESTION,
  SLEEP_DURATION: QUESTION,
  GETTING_OUT_OF_BED: QUESTION,
  ENERGY_LEVEL: QUESTION,
  ACTIVITY_LEVEL: QUESTION,
  STRESS_LEVEL: QUESTION,
  LIFESTYLE_SATISFACTION: QUESTION,
  DISTRACTION_LEVEL: QUESTION,
  PROCRASTINATION_LEVEL: QUESTION,
  SUPPORT_SYSTEM: QUESTION,
  HABIT_MOTIVATION: QUESTION,
  STATEMENT_PROCRASTINATION: YES_NO,
  STATEMENT_TIRED: YES_NO,
  STATEMENT_BUSY: YES_NO,
  STATEMENT_ROUTINES: CALL_TO_ACTION,
  STATEMENT_PRODUCTIVE: CALL_TO_ACTION,
  STATEMENT_DEDICATION: CALL_TO_ACTION,
  PERSONAL_SUMMARY: { ...PAGE, backButtonType: 'none' },
  FIRST_HABIT_INTRODUCTION: PAGE,
  FIRST_HABIT_START: {
    ...FLOATING_FOOTER,
    footerDisplayType: 'none',
    backButtonType: 'skip',
    goesOnByItself: true,
  },
  FIRST_HABIT_COMPLETED: PAGE,
  VALUE_TODAY: FLOATING_FOOTER,
  VALUE_DISCOVER: FLOATING_FOOTER,
  VALUE_JOURNAL: FLOATING_FOOTER,
  JUSTIFICATION_SECRET: WITH_EXIT_ANIMATION,
  JUSTIFICATION_EFFORTS: WITH_EXIT_ANIMATION,
  JUSTIFICATION_SCIENCE: WITH_EXIT_ANIMATION,
  SLEEP_JUSTIFICATION: PAGE,
  WELLNESS_JUSTIFICATION: PAGE,
  FOCUS_JUSTIFICATION: PAGE,
  STREAKS: FLOATING_FOOTER,
  GREETINGS: { ...FLOATING_FOOTER, backButtonType: 'none' },
  SIGN_CONTRACT: { ...PAGE, footerDisplayType: 'none', goesOnByItself: true },
  BALANCE_JUSTIFICATION: PAGE,
  ADHD_JUSTIFICATION: PAGE,
  HABIT_LOOP_JUSTIFICATION: PAGE,
  BETTER_YOU_JUSTIFICATION: PAGE,
};

/**
 * The same twelve tabs that use QUESTION above. Nothing ties the two together, so a new question
 * has to be entered in both places.
 */
export const ONBOARDING_QUESTION_TAB_IDS: readonly OnboardingTabId[] = [
  OnboardingTabId.AGE,
  OnboardingTabId.GENDER,
  OnboardingTabId.SLEEP_DURATION,
  OnboardingTabId.GETTING_OUT_OF_BED,
  OnboardingTabId.ENERGY_LEVEL,
  OnboardingTabId.ACTIVITY_LEVEL,
  OnboardingTabId.STRESS_LEVEL,
  OnboardingTabId.LIFESTYLE_SATISFACTION,
  OnboardingTabId.DISTRACTION_LEVEL,
  OnboardingTabId.PROCRASTINATION_LEVEL,
  OnboardingTabId.SUPPORT_SYSTEM,
  OnboardingTabId.HABIT_MOTIVATION,
];

/** Tabs whose progress header plays the first animation; those of the next list play the second, all others the third. */
export const ONBOARDING_FIRST_HEADER_LOTTIE_TAB_IDS: readonly OnboardingTabId[] = [
  OnboardingTabId.AGE,
  OnboardingTabId.GENDER,
  OnboardingTabId.SLEEP_DURATION,
  OnboardingTabId.SUPPORT_SYSTEM,
  OnboardingTabId.HABIT_MOTIVATION,
];

/**
 * Shares no tab with the first list. DISTRACTION_LEVEL and PROCRASTINATION_LEVEL are questions
 * found in neither list, so they fall to the third animation.
 */
export const ONBOARDING_SECOND_HEADER_LOTTIE_TAB_IDS: readonly OnboardingTabId[] = [
  OnboardingTabId.GETTING_OUT_OF_BED,
  OnboardingTabId.ENERGY_LEVEL,
  OnboardingTabId.ACTIVITY_LEVEL,
  OnboardingTabId.STRESS_LEVEL,
  OnboardingTabId.LIFESTYLE_SATISFACTION,
];

/** @public */
export enum OnboardingBarType {
  PROGRESS_TEXT_BAR = 'progressTextBar',
  PROGRESS_BAR = 'progressBar',
  STEP_BAR = 'stepBar',
}
