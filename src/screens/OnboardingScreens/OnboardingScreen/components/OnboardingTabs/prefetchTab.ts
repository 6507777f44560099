/*
 * Starts loading the pictures, animations and lazy components of an onboarding page ahead of time.
 * `prefetchTab` joins the page's own artwork with that of the screens the config opens over it,
 * and `download` handles each entry by its kind. Nothing is returned or awaited, so a caller
 * cannot tell when the loading ends or whether it succeeded.
 */
import { Image } from 'expo-image';

import { animationIn } from '#/assets/animations/animationIn';
import { AppAnimations, creatingPlan } from '#/assets/animations/AppAnimations';
import { pictures } from '#/assets/pictures';
import { CAN_RATE } from '#/components/RateUsModal/rateUs';
import type { OnboardingConfig } from '#/config/AppConfigIndex';
import type { OnboardingTabId } from '#/constants/onboarding';

import * as screens from '../../../handOffScreens';
import FocusIllustration from './OnboardingJustificationTabs/FocusJustificationIllustration';
import EffortsIllustration from './OnboardingJustificationTabs/JustificationEffortsIllustration';
import ScienceIllustration from './OnboardingJustificationTabs/JustificationScienceIllustration';
import SecretIllustration from './OnboardingJustificationTabs/JustificationSecretIllustration';
import SleepIllustration from './OnboardingJustificationTabs/SleepJustificationIllustration';
import WellnessIllustration from './OnboardingJustificationTabs/WellnessJustificationIllustration';
import { OnboardingJustificationImages } from './shared/images';

type Picture = (typeof pictures)[keyof typeof pictures];
/**
 * Either a picture to fetch by its address or a function, such as a component's `preload`, that
 * starts the loading when called.
 */
type Artwork = Picture | (() => Promise<unknown>);

/**
 * A function and not a constant, because some animations are chosen by language. Pages without an
 * entry, such as the questions, have no artwork of their own to load.
 */
const artworkOfTabs = (languageTag: string): Partial<Record<OnboardingTabId, Artwork[]>> => ({
  JUSTIFICATION_SECRET: [SecretIllustration.preload],
  JUSTIFICATION_EFFORTS: [EffortsIllustration.preload],
  JUSTIFICATION_SCIENCE: [ScienceIllustration.preload, ...OnboardingJustificationImages.logos],
  VALUE_TODAY: [animationIn('valueTodayAnimation', languageTag)],
  VALUE_DISCOVER: [animationIn('valueDiscoverAnimation', languageTag)],
  VALUE_JOURNAL: [animationIn('valueJournalAnimation', languageTag)],
  CHAR_INTRO: [AppAnimations.hiThere, pictures.greetingsBackground],
  SLEEP_JUSTIFICATION: [SleepIllustration.preload],
  WELLNESS_JUSTIFICATION: [WellnessIllustration.preload],
  FOCUS_JUSTIFICATION: [FocusIllustration.preload],
  STATEMENT_PROCRASTINATION: [pictures.procrastinationStatement],
  STATEMENT_TIRED: [pictures.tiredStatement],
  STATEMENT_BUSY: [pictures.busyStatement],
  STATEMENT_ROUTINES: [pictures.routinesStatement],
  STATEMENT_PRODUCTIVE: [pictures.productiveStatement],
  STATEMENT_DEDICATION: [pictures.dedicationStatement],
  PERSONAL_SUMMARY: [pictures.personalSummaryBackgroundImage],
  SIGN_CONTRACT: [pictures.signInPaper, AppAnimations.signInHandAnimation],
  FIRST_HABIT_INTRODUCTION: [pictures.firstHabitReadyBeaver],
  FIRST_HABIT_START: [AppAnimations.breathHoldAnimation],
  FIRST_HABIT_COMPLETED: [pictures.firstHabitCompletedBeaver],
  STREAKS: [animationIn('bestStreak', languageTag)],
  GREETINGS: [AppAnimations.welcomeAboard, AppAnimations.starExplosion],
  BALANCE_JUSTIFICATION: [AppAnimations.motivationMeter],
  ADHD_JUSTIFICATION: [pictures.adhdJustification],
  HABIT_LOOP_JUSTIFICATION: [AppAnimations.habitLoop],
  BETTER_YOU_JUSTIFICATION: [AppAnimations.graphGoal],
});

/** The screens that open over a page, by the setting that names this page. */
const HAND_OFFS: { setting: keyof OnboardingConfig; artwork: Artwork[] }[] = [
  {
    setting: 'rateUsFlowTabId',
    artwork: CAN_RATE
      ? [screens.OnboardingRateUsScreen.preload, pictures.rateUsBackground, AppAnimations.rating]
      : [],
  },
  {
    setting: 'allowNotificationsFlowTabId',
    artwork: [
      screens.OnboardingAllowNotificationsScreen.preload,
      pictures.notificationPermissionBackground,
      AppAnimations.notificationPermissionAnimation,
    ],
  },
  { setting: 'createPlanTabId', artwork: [screens.OnboardingCreatePlanScreen.preload, creatingPlan] },
];

/**
 * Being async, it turns an error thrown by a preload function into a rejected promise, which
 * `prefetchTab` absorbs.
 */
async function download(artwork: Artwork): Promise<unknown> {
  if (typeof artwork === 'function') return artwork();
  // On phones a picture is a number: it is part of the app.
  const uri: unknown = typeof artwork === 'object' && 'uri' in artwork ? artwork.uri : artwork;
  // An object like `{ uri: 'a.png' }` and the bare string 'a.png' both reach `Image.prefetch`. A
  // number such as 42 stays a number in `uri`, so the result is false and nothing is fetched.
  return typeof uri === 'string' && Image.prefetch(uri);
}

/** Downloads what a page shows, and what opens over it, before it slides in. After a failure the page tries again itself. */
export function prefetchTab(tabId: OnboardingTabId, languageTag: string, config: OnboardingConfig): void {
  // Several settings may name the same page, and then the artwork of all of them is loaded. A
  // setting that names another page adds nothing.
  const handOffs = HAND_OFFS.flatMap(({ setting, artwork }) => (config[setting] === tabId ? artwork : []));
  // `allSettled` lets the other downloads go on when one fails and never rejects itself, so the
  // discarded promise cannot cause an unhandled rejection.
  void Promise.allSettled([...(artworkOfTabs(languageTag)[tabId] ?? []), ...handOffs].map(download));
}
