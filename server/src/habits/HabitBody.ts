import { HabitRepeatFrequency, MAX_TITLE_LENGTH, MAX_SUBHABITS, type Subhabit } from '@orlenta/contract';
import Type, { type Static } from 'typebox';

import { filledText, Id, Instant, maybe, text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import type { HabitPlan } from './tables';

const { Daily, Weekly, Monthly } = HabitRepeatFrequency;

const Title = filledText(MAX_TITLE_LENGTH);
const Colour = Type.String({ pattern: '^#[0-9A-Fa-f]{6}$' });
const SecondOfDay = Type.Integer({ minimum: 0, maximum: 24 * 60 * 60 });
const LAST_GOAL_UNIT = 11;

export const HabitBody = Type.Object({
  id: maybe(Id),
  presetId: maybe(text(100)),
  routineId: maybe(text(100)),
  isCustom: Type.Optional(Type.Boolean()),
  primaryColor: Colour,
  secondaryColor: Colour,
  title: Title,
  symbol: text(100),
  startDate: Instant,
  endDate: maybe(Instant),
  isRepeated: Type.Boolean(),
  repeatFrequency: maybe(Type.Integer({ minimum: -1, maximum: 2 })),
  repeatInterval: maybe(Type.Integer({ minimum: 0, maximum: 1000 })),
  repeatDays: maybe(Type.Array(Type.Integer({ minimum: 0, maximum: 31 }), { maxItems: 31 })),
  goalUnit: maybe(Type.Integer({ minimum: 0, maximum: LAST_GOAL_UNIT })),
  goalAmount: maybe(Type.Number({ minimum: 0 })),
  startTimeSeconds: maybe(SecondOfDay),
  endTimeSeconds: maybe(SecondOfDay),
  isReminderEnabled: Type.Optional(Type.Boolean()),
  subhabits: maybe(
    Type.Array(Type.Object({ id: maybe(text(100)), title: Title }), { maxItems: MAX_SUBHABITS }),
  ),
});

export type HabitBody = Static<typeof HabitBody>;

function repetitionOf({ isRepeated, repeatFrequency, repeatInterval, repeatDays }: HabitBody) {
  if (!isRepeated) return { isRepeated, repeatFrequency: null, repeatInterval: null, repeatDays: null };
  const needsDays = repeatFrequency === Weekly || repeatFrequency === Monthly;
  if (needsDays ? !repeatDays?.length : repeatFrequency !== Daily) throw new RequestError('REPEAT_NOT_VALID');
  return {
    isRepeated,
    repeatFrequency: repeatFrequency as HabitRepeatFrequency,
    repeatInterval: repeatInterval || 1,
    repeatDays: needsDays ? repeatDays! : null,
  };
}

/** The plan as it is stored. `resolveSubhabitId` maps the id that a sub-task was sent with to the id to store. */
export function planOf(
  body: HabitBody,
  habitId: string,
  resolveSubhabitId: (id: string | null | undefined) => string,
): HabitPlan {
  const toSubhabit = ({ id, title }: { id?: string | null; title: string }): Subhabit => ({
    id: resolveSubhabitId(id),
    habitId,
    title,
    isCompleted: false,
  });
  return {
    presetId: body.presetId ?? null,
    routineId: body.routineId ?? null,
    isCustom: body.isCustom ?? false,
    primaryColor: body.primaryColor,
    secondaryColor: body.secondaryColor,
    title: body.title,
    symbol: body.symbol,
    startDate: body.startDate,
    endDate: body.endDate ?? null,
    ...repetitionOf(body),
    goalUnit: body.goalUnit ?? null,
    goalAmount: body.goalAmount ?? null,
    startTimeSeconds: body.startTimeSeconds ?? null,
    endTimeSeconds: body.endTimeSeconds ?? null,
    isReminderEnabled: body.isReminderEnabled ?? false,
    subhabits: body.subhabits?.map(toSubhabit) ?? null,
  };
}
