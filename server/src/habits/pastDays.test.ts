import {
  calendarDay,
  dayOf,
  type Habit,
  type HabitItem,
  type HabitToSave,
  startOfDay,
} from '@orlenta/contract';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { aHabit, runTestServer } from '../testing/testServer';

const { newPerson, personWith, signIn } = runTestServer();

const ZONES = ['Europe/Berlin', 'Pacific/Kiritimati', 'America/Los_Angeles', 'Asia/Kolkata'];
const HOUR_MS = 3_600_000;
const FIRST_DAY = calendarDay(2026, 2, 1);

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-20T10:00:00Z') }));
afterEach(() => void vi.useRealTimers());

interface DayEntry extends Pick<HabitItem, 'id' | 'isCompleted' | 'isRepeated'> {
  day: number;
  /** Absent for a one-time habit, which can be renamed afterwards. */
  title?: string;
}

it.each([1, 2])(
  'no edit changes a past day, however plans, ticks and time zones follow (seed %i)',
  async (seed) => {
    let state = seed;
    const below = (limit: number) => (state = (state * 48_271) % 2_147_483_647) % limit;
    const oneOf = <Value>(...values: Value[]) => values[below(values.length)]!;

    let timeZone = ZONES[0]!;
    let person = await newPerson(timeZone);
    const today = () => dayOf(new Date(), timeZone);
    const dateNear = (days: number) =>
      new Date(startOfDay(today() - days + below(2 * days + 1), timeZone).getTime() + below(23) * HOUR_MS);
    const habits = async () => (await person.get<Habit[]>('/api/v1/habit/list')).body;

    async function pastDays(end: number): Promise<DayEntry[]> {
      const window = [startOfDay(FIRST_DAY, timeZone), new Date(startOfDay(end, timeZone).getTime() - 1000)];
      const path = window.map((date) => date.toISOString()).join('/');
      const { body } = await person.get<HabitItem[]>(`/api/v1/habit/details/${path}`);
      return body.map(({ date, id, title, isCompleted, isRepeated }) => ({
        day: dayOf(date, timeZone),
        id,
        title: isRepeated ? title : undefined,
        isCompleted,
        isRepeated,
      }));
    }

    const plan = (): Partial<Habit> => {
      const repeatFrequency = oneOf(null, null, 0, 0, 1, 2);
      return {
        title: `Title ${below(1000)}`,
        startDate: dateNear(4).toISOString(),
        endDate: below(3) ? null : dateNear(6).toISOString(),
        isRepeated: repeatFrequency !== null,
        repeatFrequency,
        repeatInterval: oneOf(1, 1, 2, 3),
        repeatDays: repeatFrequency ? [1 + below(6), 1 + below(repeatFrequency === 1 ? 6 : 31)] : null,
      };
    };

    /** Each action returns the entries that it may change. */
    const actions: (() => Promise<(entry: DayEntry) => boolean>)[] = [
      async () => {
        vi.setSystemTime(Date.now() + below(60) * HOUR_MS);
        timeZone = oneOf(timeZone, ...ZONES);
        const { refresh_token } = person.tokens;
        person = personWith(
          (await signIn({ grant_type: 'refresh_token', refresh_token, timezone: timeZone })).body,
        );
        return () => false;
      },
      async () => {
        const known = new Set((await habits()).map(({ id }) => id));
        if (known.size < 8) await person.post('/api/v1/habit', [aHabit(plan())]);
        return ({ id }) => !known.has(id);
      },
    ];
    const edit = async () => {
      const habit = oneOf(...(await habits()));
      if (!habit) return () => false;
      const edited: HabitToSave = { ...habit, ...plan(), ...(below(2) && { startDate: habit.startDate }) };
      await person.post('/api/v1/habit', [edited]);
      // Only a one-time habit that was missed can be moved away from its day.
      const staysOnce = !habit.isRepeated && !edited.isRepeated;
      return ({ id, isCompleted, isRepeated }: DayEntry) =>
        staysOnce && id === habit.id && !isCompleted && !isRepeated;
    };
    const mark = async () => {
      const habit = oneOf(...(await habits()));
      if (!habit) return () => false;
      const date = dateNear(5).toISOString();
      const day = dayOf(date, timeZone);
      if (below(4)) await person.post('/api/v1/habit/complete', { habitId: habit.id, completionDate: date });
      else await person.post('/api/v1/habit/skip', { habitId: habit.id, skipDate: date });
      return (entry: DayEntry) => entry.id === habit.id && entry.day === day;
    };
    actions.push(edit, edit, edit, mark, mark, mark);

    for (let step = 0; step < 150; step++) {
      const end = today();
      const before = await pastDays(end);
      const action = oneOf(...actions);
      const mayChange = await action();
      const kept = (entries: DayEntry[]) => entries.filter((entry) => !mayChange(entry));
      expect(kept(await pastDays(end)), `step ${step}`).toEqual(kept(before));
    }
  },
);
