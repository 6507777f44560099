import {
  dayOf,
  type Habit,
  type HabitChanges,
  HabitRepeatFrequency,
  type HabitToSave,
} from '@orlenta/contract';

type EditedField = Exclude<
  keyof Habit,
  'id' | 'presetId' | 'routineId' | 'isCustom' | 'createdDate' | 'subhabits'
>;

/** Fields of the same group make sense only together. */
const GROUPS: Record<EditedField, string> = {
  title: 'title',
  symbol: 'symbol',
  primaryColor: 'colors',
  secondaryColor: 'colors',
  isRepeated: 'repetition',
  repeatFrequency: 'repetition',
  repeatInterval: 'repetition',
  repeatDays: 'repetition',
  startDate: 'repetition',
  endDate: 'repetition',
  goalUnit: 'goal',
  goalAmount: 'goal',
  startTimeSeconds: 'time',
  endTimeSeconds: 'time',
  isReminderEnabled: 'reminder',
};
const FIELDS = Object.keys(GROUPS) as EditedField[];

function valueOf(habit: Habit, field: EditedField): string {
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
  const isChanged = (field: EditedField) =>
    valueOf(loaded, field) !== valueOf(edited, field) || earlier?.fields.includes(field);
  const changedGroups = new Set(FIELDS.filter(isChanged).map((field) => GROUPS[field]));
  const before = titlesOf(loaded);
  const after = titlesOf(edited);
  const changedIds = [...before.keys(), ...after.keys()].filter((id) => before.get(id) !== after.get(id));
  return {
    fields: FIELDS.filter((field) => changedGroups.has(GROUPS[field])),
    subhabitIds: [...new Set([...(earlier?.subhabitIds ?? []), ...changedIds])],
  };
}
