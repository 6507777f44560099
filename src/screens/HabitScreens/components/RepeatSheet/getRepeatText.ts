import { HabitRepeatFrequency, type RepeatingFrequency, startOfDay } from '@orlenta/contract';
import type {
  ILocalizationService,
  IDateFormatter,
  LocalizationKey,
  LumetraUnit,
  LumetraUnitLocalizer,
  WeekdayInfo,
} from '@orlenta/lumetra';

import { chosenDays, intervalOf, type RepeatChoice } from './repeatChoice';

interface TextKeys {
  forever: LocalizationKey;
  until: LocalizationKey;
}

const EVERY: Record<RepeatingFrequency, { one: TextKeys; more: TextKeys }> = {
  [HabitRepeatFrequency.Daily]: {
    one: {
      forever: 'editRepeatSheet_feedback_everyDay_text',
      until: 'repeatBottomSheet_everyDay_until_text',
    },
    more: {
      forever: 'editRepeatSheet_feedback_everyXDays_text',
      until: 'repeatBottomSheet_everyXDays_until_text',
    },
  },
  [HabitRepeatFrequency.Weekly]: {
    one: {
      forever: 'editRepeatSheet_feedback_everyWeek_selectedDays_text',
      until: 'editRepeatSheet_everyWeek_selectedDays_until_text',
    },
    more: {
      forever: 'editRepeatSheet_feedback_everyXWeeks_selectedDays_text',
      until: 'editRepeatSheet_everyXWeeks_selectedDays_until_text',
    },
  },
  [HabitRepeatFrequency.Monthly]: {
    one: {
      forever: 'editRepeatSheet_feedback_everyMonth_selectedDays_text',
      until: 'editRepeatSheet_everyMonth_selectedDays_until_text',
    },
    more: {
      forever: 'editRepeatSheet_feedback_everyXMonths_selectedDays_text',
      until: 'editRepeatSheet_everyXMonths_selectedDays_until_text',
    },
  },
};

const EVERY_ON_ONE_DAY: Pick<typeof EVERY, HabitRepeatFrequency.Weekly | HabitRepeatFrequency.Monthly> = {
  [HabitRepeatFrequency.Weekly]: {
    one: {
      forever: 'editRepeatSheet_feedback_everyWeek_oneDay_text',
      until: 'repeatBottomSheet_everyWeek_oneDay_until_text',
    },
    more: {
      forever: 'editRepeatSheet_feedback_everyXWeeks_oneDay_text',
      until: 'repeatBottomSheet_everyXWeeks_oneDay_until_text',
    },
  },
  [HabitRepeatFrequency.Monthly]: {
    one: {
      forever: 'editRepeatSheet_feedback_everyMonth_oneDay_text',
      until: 'repeatBottomSheet_everyMonth_oneDay_until_text',
    },
    more: {
      forever: 'editRepeatSheet_feedback_everyXMonths_oneDay_text',
      until: 'repeatBottomSheet_everyXMonths_oneDay_until_text',
    },
  },
};

export const UNITS: Record<RepeatingFrequency, LumetraUnit> = {
  [HabitRepeatFrequency.Daily]: 'day',
  [HabitRepeatFrequency.Weekly]: 'week',
  [HabitRepeatFrequency.Monthly]: 'month',
};

export interface RepeatTextContext extends Pick<ILocalizationService, 'localize' | 'localizeNum'> {
  languageTag: string;
  /** From Sunday on. */
  weekdays: readonly Pick<WeekdayInfo, 'shortName'>[];
  localizeUnit: LumetraUnitLocalizer['localizeUnit'];
  formatDate: IDateFormatter['formatDate'];
}

/** Arabic and Hebrew have a dual form of the unit word, so the number 2 is left out. */
const hasDualForm = (languageTag: string) => languageTag === 'ar' || languageTag === 'he';

/** The repeat rule as a sentence; undefined while a weekly or monthly rule has no day. */
export function getRepeatText(choice: RepeatChoice, words: RepeatTextContext): string | undefined {
  const { isRepeated, tab, hasEnd, endDay } = choice;
  const { localize, localizeNum, localizeUnit, formatDate } = words;
  if (!isRepeated || tab === HabitRepeatFrequency.None) return localize('repeatBottomSheet_isFalse_text');

  const days = chosenDays(choice);
  if (days?.length === 0) return undefined;
  const isOneDay = days?.length === 1;
  const textKeys = isOneDay && tab !== HabitRepeatFrequency.Daily ? EVERY_ON_ONE_DAY[tab] : EVERY[tab];

  const interval = intervalOf(choice);
  const { forever, until } = interval === 1 ? textKeys.one : textKeys.more;
  const args: string[] = [];
  if (interval !== 1) {
    const number = interval === 2 && hasDualForm(words.languageTag) ? '' : localizeNum(interval);
    args.push(number, localizeUnit({ unit: UNITS[tab], value: interval }));
  }
  if (isOneDay) {
    const [day] = days as [number];
    args.push(
      tab === HabitRepeatFrequency.Weekly ? (words.weekdays[day]?.shortName ?? '') : localizeNum(day),
    );
  }
  if (hasEnd) args.push(formatDate(startOfDay(endDay), 'dateFormat13'));
  return localize(hasEnd ? until : forever, args);
}
