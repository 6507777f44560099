/*
 * Groups shared pictures by the kind of page that shows them; the entries are the same values as
 * in `pictures`.
 */
import { pictures } from '#/assets/pictures';

export const OnboardingTabImages = {
  personalSummaryBackgroundImage: pictures.personalSummaryBackgroundImage,
  greetingsBackground: pictures.greetingsBackground,
  signInPaper: pictures.signInPaper,
};

/**
 * `prefetchTab` spreads `logos`, so a logo added here is also loaded ahead.
 */
export const OnboardingJustificationImages = {
  logos: [
    pictures.emblemResearch,
    pictures.emblemPsychology,
    pictures.emblemEducation,
    pictures.emblemMedicine,
  ],
  adhdJustification: pictures.adhdJustification,
};

export const OnboardingFirstHabitImages = {
  firstHabitReadyBeaver: pictures.firstHabitReadyBeaver,
  firstHabitCompletedBeaver: pictures.firstHabitCompletedBeaver,
};
