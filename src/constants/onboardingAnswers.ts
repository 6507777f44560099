// Answers of the onboarding questions. The server stores the numbers, the analytics receive the
// member names: neither order nor spelling may change.

export enum QelAge {
  EighteenTwentyNine,
  ThirtyThirtyNine,
  FortyFortyNine,
  FiftyPlus,
}

export enum QelSleepDuration {
  FiveHoursOrLess,
  AboutSixHours,
  AboutSevenHours,
  EightHoursOrMore,
}

export enum QelGettingOutOfBed {
  YesICanNeverLeaveMyBed,
  MoreOftenThanNot,
  Rarely,
  NoImAlwaysGoodToGo,
}

export enum QelEnergized {
  Pooped,
  Tired,
  Normal,
  Energetic,
}

export enum QelActivity {
  Sedentary,
  ModeratelyActive,
  VeryActive,
}

export enum QelStress {
  Thriving,
  Surviving,
  Struggling,
  InCrisis,
}

export enum QelLifestyleSatisfaction {
  NotAtAllSatisfied,
  SlightlySatifsied,
  CompletelySatisfied,
}

export enum QelDistraction {
  Often,
  Sometimes,
  NotAtAll,
}

export enum QelProcrastionation {
  NotOften,
  Sometimes,
  VeryOften,
}

export enum QelSupportSystem {
  VeryStrong,
  Medium,
  Weak,
}

export enum QelHabitMotivation {
  AchieveMyGoal,
  FeelBetter,
  ImproveHealth,
  BecomeAPersonIWant,
}

/** @public */
export enum QelGoal {
  Option1,
  Option2,
  Option3,
  Option4,
}
