import {
  GOAL_UNITS,
  HabitRepeatFrequency,
  hasRepeatDays,
  MAX_TITLE_LENGTH,
  MAX_SUBHABITS,
} from '@orlenta/contract';
import Type, { type Static } from 'typebox';

import { filledText, Id, Instant, maybe, NewId, text } from '../http/fields';
import { RequestError } from '../http/RequestError';
import type { HabitPlan } from './tables';

const Title = filledText(MAX_TITLE_LENGTH);
const Colour = Type.String({ pattern: '^#[0-9A-Fa-f]{6}$' });
const SecondOfDay = Type.Integer({ minimum: 0, maximum: 24 * 60 * 60 });

const SubhabitBody = Type.Object({ id: maybe(text(100)), newId: Type.Optional(NewId), title: Title });
type SubhabitBody = Static<typeof SubhabitBody>;

const Changes = Type.Object({
  fields: Type.Array(text(50), { maxItems: 50 }),
  subhabitIds: Type.Array(NewId, { maxItems: 1000 }),
});

export const HabitBody = Type.Object({
  id: maybe(Id),
  newId: Type.Optional(NewId),
  changes: Type.Optional(Changes),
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
  repeatFrequency: maybe(Type.Enum(HabitRepeatFrequency)),
  repeatInterval: maybe(Type.Integer({ minimum: 0, maximum: 1000 })),
  repeatDays: maybe(Type.Array(Type.Integer({ minimum: 0, maximum: 31 }), { maxItems: 31 })),
  goalUnit: maybe(Type.Integer({ minimum: 0, maximum: GOAL_UNITS.length - 1 })),
  goalAmount: maybe(Type.Number({ minimum: 0 })),
  startTimeSeconds: maybe(SecondOfDay),
  endTimeSeconds: maybe(SecondOfDay),
  isReminderEnabled: Type.Optional(Type.Boolean()),
  subhabits: maybe(Type.Array(SubhabitBody, { maxItems: MAX_SUBHABITS })),
});

export type HabitBody = Static<typeof HabitBody>;

function repetitionOf({ isRepeated, repeatFrequency, repeatInterval, repeatDays, endDate }: HabitBody) {
  if (!isRepeated)
    return { isRepeated, repeatFrequency: null, repeatInterval: null, repeatDays: null, endDate: null };
  if (repeatFrequency == null || repeatFrequency === HabitRepeatFrequency.None)
    throw new RequestError('REPEAT_NOT_VALID');
  const needsDays = hasRepeatDays(repeatFrequency);
  if (needsDays && !repeatDays?.length) throw new RequestError('REPEAT_NOT_VALID');
  return {
    isRepeated,
    repeatFrequency,
    repeatInterval: repeatInterval || 1,
    repeatDays: needsDays ? repeatDays! : null,
    endDate: endDate ?? null,
  };
}

/** The stored sub-tasks with the changes of an edit. New ones come last. */
function withChangedSubhabits(
  stored: readonly SubhabitBody[],
  sent: readonly SubhabitBody[],
  changedIds: readonly string[],
): SubhabitBody[] {
  const changed = new Map(changedIds.map((id) => [id, sent.find((one) => id === (one.id ?? one.newId))]));
  const kept = stored.flatMap((subhabit) =>
    changed.has(subhabit.id!) ? (changed.get(subhabit.id!) ?? []) : subhabit,
  );
  const storedIds = new Set(stored.map(({ id }) => id));
  // One that another device has removed comes back under its id, so that a repeated request adds it once.
  const added = [...changed].flatMap(([id, subhabit]) =>
    subhabit && !storedIds.has(id) ? { ...subhabit, newId: id } : [],
  );
  return [...kept, ...added];
}

/** An edit may name what it changes. Everything else is taken from the stored plan. */
export function withStoredFields(body: HabitBody, plan: HabitPlan): HabitBody {
  if (!body.changes) return body;
  const { fields, subhabitIds } = body.changes;
  const unchanged = Object.entries(plan).filter(([field]) => !fields.includes(field));
  const subhabits = withChangedSubhabits(plan.subhabits ?? [], body.subhabits ?? [], subhabitIds);
  if (subhabits.length > MAX_SUBHABITS) throw new RequestError('ACCOUNT_FULL');
  return { ...body, ...Object.fromEntries(unchanged), subhabits };
}

/** The plan as it is stored. `subhabitIdOf` chooses the id under which a sub-task is stored. */
export function planOf(
  body: HabitBody,
  habitId: string,
  subhabitIdOf: (subhabit: SubhabitBody) => string,
): HabitPlan {
  return {
    presetId: body.presetId ?? null,
    routineId: body.routineId ?? null,
    isCustom: body.isCustom ?? false,
    primaryColor: body.primaryColor,
    secondaryColor: body.secondaryColor,
    title: body.title,
    symbol: body.symbol,
    startDate: body.startDate,
    ...repetitionOf(body),
    goalUnit: body.goalUnit ?? null,
    goalAmount: body.goalAmount ?? null,
    startTimeSeconds: body.startTimeSeconds ?? null,
    endTimeSeconds: body.endTimeSeconds ?? null,
    isReminderEnabled: body.isReminderEnabled ?? false,
    subhabits:
      body.subhabits?.map((subhabit) => ({
        id: subhabitIdOf(subhabit),
        habitId,
        title: subhabit.title,
        isCompleted: false,
      })) ?? null,
  };
}
