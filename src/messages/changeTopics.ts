import { PubSubToken } from '#/constants/AppConstantsIndex';

const { RESET_HABITS_DATA, REMOTE_DATA_MAY_HAVE_CHANGED } = PubSubToken;

/** The user has just changed something on this device. What was loaded earlier is then known to be outdated. */
export const OWN_CHANGE_TOPICS: readonly string[] = [
  PubSubToken.HABIT_ITEM_ADDED,
  PubSubToken.HABIT_ITEM_UPDATED,
  PubSubToken.HABIT_ITEM_SKIPPED,
  PubSubToken.HABIT_ITEM_DELETED,
  PubSubToken.LOG_ADDED,
  PubSubToken.LOG_DELETED,
  RESET_HABITS_DATA,
];

/** After any of these, the loaded habits and their completions are stale. */
export const HABIT_CHANGE_TOPICS = [
  PubSubToken.HABIT_ITEM_ADDED,
  PubSubToken.HABIT_ITEM_UPDATED,
  PubSubToken.HABIT_ITEM_SKIPPED,
  PubSubToken.HABIT_ITEM_DELETED,
  RESET_HABITS_DATA,
  REMOTE_DATA_MAY_HAVE_CHANGED,
] as const;

/** After any of these, the loaded reflections are stale. */
export const REFLECTION_CHANGE_TOPICS = [
  PubSubToken.LOG_ADDED,
  PubSubToken.LOG_DELETED,
  RESET_HABITS_DATA,
  REMOTE_DATA_MAY_HAVE_CHANGED,
] as const;
