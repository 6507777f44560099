/** Groups that the user can switch off one by one. */
export enum LocalNotificationGroupTag {
  HabitReminders = 'HabitReminders',
  DailyTipsAndMotivation = 'DailyTipsAndMotivation',
  ActivationNotifications = 'ActivationNotifications',
  FirstWeekNotifications = 'FirstWeekNotifications',
}

/** Families of notifications; each belongs to one group. */
export enum LocalNotificationIndividualTag {
  DailyForEveryone = 'DailyForEveryone',
  HabitReminders = 'HabitReminders',
  Activations = 'Activations',
  FirstWeek = 'FirstWeek',
}

export enum DailyForEveryoneNotificationId {
  DailyForEveryoneMorning = 'DailyForEveryoneMorning',
  DailyForEveryoneEvening = 'DailyForEveryoneEvening',
}

export enum ActivationNotificationId {
  ActivationNotificationFirst = 'ActivationNotificationFirst',
  ActivationNotificationSecond = 'ActivationNotificationSecond',
  ActivationNotificationThird = 'ActivationNotificationThird',
  ActivationNotificationFourth = 'ActivationNotificationFourth',
  ActivationNotificationFifth = 'ActivationNotificationFifth',
}

export enum FirstWeekNotificationId {
  FirstWeekNotificationFirst = 'FirstWeekNotificationFirst',
  FirstWeekNotificationSecond = 'FirstWeekNotificationSecond',
  FirstWeekNotificationThird = 'FirstWeekNotificationThird',
  FirstWeekNotificationFourth = 'FirstWeekNotificationFourth',
  FirstWeekNotificationFifth = 'FirstWeekNotificationFifth',
  FirstWeekNotificationSixth = 'FirstWeekNotificationSixth',
  FirstWeekNotificationSeventh = 'FirstWeekNotificationSeventh',
}

interface LocalNotificationGroup {
  enabled: boolean;
  id: LocalNotificationGroupTag;
  /** Switches of single families. A family without one follows its group alone. */
  children: { id: LocalNotificationIndividualTag; enabled: boolean }[];
}

export interface LocalNotificationConfig {
  localNotificationConfigId: string;
  /** The master switch of all local notifications. */
  enabled: boolean;
  /** A remote document may leave groups out. */
  groups: Partial<Record<LocalNotificationGroupTag, LocalNotificationGroup>>;
}

const enabledGroup = (id: LocalNotificationGroupTag): LocalNotificationGroup => ({
  enabled: true,
  id,
  children: [],
});

export const LocalNotificationConfigDefaults: LocalNotificationConfig = {
  localNotificationConfigId: 'in-app-default',
  enabled: true,
  groups: {
    HabitReminders: enabledGroup(LocalNotificationGroupTag.HabitReminders),
    DailyTipsAndMotivation: enabledGroup(LocalNotificationGroupTag.DailyTipsAndMotivation),
    ActivationNotifications: enabledGroup(LocalNotificationGroupTag.ActivationNotifications),
    FirstWeekNotifications: enabledGroup(LocalNotificationGroupTag.FirstWeekNotifications),
  },
};
