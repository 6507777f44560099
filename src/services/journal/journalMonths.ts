import {
  type CalendarDay,
  dayOf,
  type Journal,
  type JournalItem,
  partsOf,
  startOfDay,
} from '@orlenta/contract';
import type { ILocalizationService } from '@orlenta/lumetra';

import { groupBy } from '../habits/records/groupBy';
import { getGoalText } from '../habits/records/goalUnits';
import type { JournalDay, JournalHabitItem, JournalMonthSection } from './queries';

const ROW_LENGTH = 7;

type Texts = Pick<ILocalizationService, 'localize' | 'localizeNum'>;

const inRows = <Item>(items: readonly Item[]): Item[][] =>
  Array.from({ length: Math.ceil(items.length / ROW_LENGTH) }, (_, row) =>
    items.slice(row * ROW_LENGTH, (row + 1) * ROW_LENGTH),
  );

const byTime =
  <Item>(timeOf: (item: Item) => string | null) =>
  (a: Item, b: Item) =>
    Date.parse(timeOf(a) ?? '') - Date.parse(timeOf(b) ?? '');

function toJournalHabit(habit: JournalItem, texts: Texts): JournalHabitItem {
  const { id, title, symbol, primaryColor, completionDate } = habit;
  return { id, title, subtitle: getGoalText(habit, texts), symbol, primaryColor, completionDate };
}

/** The months and days on which something was done or written, earliest first. */
export function journalMonths(
  { habits = [], logs = [] }: Partial<Journal>,
  texts: Texts,
): JournalMonthSection[] {
  const habitsByDay = groupBy(habits, ({ date }) => dayOf(date));
  const logsByDay = groupBy(logs, ({ date }) => dayOf(date));

  const journalDayOf = (day: CalendarDay): JournalDay => {
    const habitsOfDay = habitsByDay.get(day) ?? [];
    const completed = habitsOfDay.filter(({ isCompleted }) => isCompleted);
    const logsOfDay = logsByDay.get(day) ?? [];
    return {
      day,
      date: startOfDay(day).toISOString(),
      totalHabitCountForDay: habitsOfDay.length,
      completedItemCount: completed.length,
      completedHabitItems: inRows(
        completed
          .sort(byTime(({ completionDate }) => completionDate))
          .map((habit) => toJournalHabit(habit, texts)),
      ),
      loggingItems: inRows(logsOfDay.sort(byTime(({ date }) => date))),
    };
  };

  const days = [...new Set([...habitsByDay.keys(), ...logsByDay.keys()])]
    .sort((a, b) => a - b)
    .map(journalDayOf)
    .filter(({ completedItemCount, loggingItems }) => completedItemCount > 0 || loggingItems.length > 0);
  const monthOf = ({ date }: JournalDay) => {
    const { year, month } = partsOf(dayOf(date));
    return year * 12 + month;
  };
  return [...groupBy(days, monthOf)].map(([month, data]) => ({
    month: month % 12,
    year: Math.floor(month / 12),
    data,
  }));
}
