import {
  dayOf,
  type Habit,
  type HabitChanges,
  HabitRepeatFrequency,
  type HabitToSave,
} from '@orlenta/contract';

/** Fields that make sense only together. */
const FIELD_GROUPS: (keyof Habit)[][] = [
  ['title'],
  ['symbol'],
  ['primaryColor', 'secondaryColor'],
  ['isRepeated', 'repeatFrequency', 'repeatInterval', 'repeatDays', 'startDate', 'endDate'],
  ['goalUnit', 'goalAmount'],
  ['startTimeSeconds', 'endTimeSeconds'],
  ['isReminderEnabled'],
];

function valueOf(habit: Habit, field: keyof Habit): string {
  if (field === 'startDate') return String(dayOf(habit.startDate));
  if (field === 'repeatFrequency') return String(habit.repeatFrequency ?? HabitRepeatFrequency.None);
  return JSON.stringify(habit[field] ?? null);
}

const titlesOf = ({ subhabits }: HabitToSave) =>
  new Map(subhabits?.map(({ id, newId, title }) => [id ?? newId!, title]));

/**
 * What an edit changes in the loaded habit. What an earlier press has changed stays in the list: the server may have
 * saved it, and the user may have taken it back since.
 */
export function changesOf(loaded: Habit, edited: HabitToSave, earlier?: HabitChanges): HabitChanges {
  const isChanged = (field: keyof Habit) =>
    valueOf(loaded, field) !== valueOf(edited, field) || earlier?.fields.includes(field);
  const before = titlesOf(loaded);
  const after = titlesOf(edited);
  const changedIds = [...before.keys(), ...after.keys()].filter((id) => before.get(id) !== after.get(id));
  return {
    fields: FIELD_GROUPS.filter((group) => group.some(isChanged)).flat(),
    subhabitIds: [...new Set([...(earlier?.subhabitIds ?? []), ...changedIds])],
  };
}
