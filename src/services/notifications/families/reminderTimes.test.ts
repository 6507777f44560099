import { calendarDay, dayOf, dueRuleOf, type HabitReminder, isDueOn, startOfDay } from '@orlenta/contract';
import { nextDailyTime } from '@orlenta/platform';
import dayjs from 'dayjs';
import { afterAll, expect, it } from 'vitest';

import { MAX_REMINDERS, reminderTimes } from './reminderTimes';

const deviceZone = process.env.TZ;
afterAll(() => void (process.env.TZ = deviceZone));

const HOUR = 3600;
const iso = (localDate: string) => dayjs(localDate).toISOString();

const habitWith = (fields: Partial<HabitReminder>) =>
  ({
    isReminderEnabled: true,
    isRepeated: true,
    repeatFrequency: 0,
    repeatInterval: 1,
    repeatDays: null,
    startTimeSeconds: null,
    closedDays: [],
    ...fields,
    startDate: iso(fields.startDate ?? '2026-01-01'),
    endDate: fields.endDate ? iso(fields.endDate) : null,
  }) as HabitReminder;

const weekly = (...repeatDays: number[]) => ({ repeatFrequency: 1, repeatDays });
const monthly = (...repeatDays: number[]) => ({ repeatFrequency: 2, repeatDays });
const april = (day: number) => calendarDay(2026, 3, day);

// It is Wednesday, 15 April 2026, 09:00. A case lists the first three reminders at most.
it.each<[string, Partial<HabitReminder>, string[]]>([
  ['daily, after its time', { startTimeSeconds: 8 * HOUR }, ['04-16 08:00 OnStartTime daily']],
  ['daily, with 0 for any time', { startTimeSeconds: 0 }, ['04-15 10:00 SameDayAt10AM daily']],
  ['daily, ticked early', { closedDays: [april(15)] }, ['04-16 10:00 SameDayAt10AM daily']],
  [
    'daily, tomorrow skipped',
    { closedDays: [april(16)] },
    ['04-15 10:00 SameDayAt10AM', '04-17 10:00 SameDayAt10AM daily'],
  ],
  ['daily, starting later', { startDate: '2026-05-02' }, ['05-02 10:00 SameDayAt10AM daily']],
  [
    'daily, up to and including its last day',
    { endDate: '2026-04-16' },
    ['04-15 10:00 SameDayAt10AM', '04-16 10:00 SameDayAt10AM'],
  ],
  [
    'one time',
    { isRepeated: false, startDate: '2026-04-20', startTimeSeconds: 18.5 * HOUR },
    ['04-19 18:30 24HoursBeforeStartTime', '04-20 18:30 OnStartTime'],
  ],
  ['one time, today', { isRepeated: false, startDate: '2026-04-15' }, ['04-15 10:00 SameDayAt10AM']],
  ['one time, over', { isRepeated: false, startDate: '2026-04-14' }, []],
  [
    'weekly, days picked in any order',
    weekly(1, 0, 4),
    ['04-16 10:00 SameDayAt10AM', '04-19 10:00 SameDayAt10AM', '04-20 10:00 SameDayAt10AM'],
  ],
  [
    'monthly, on the 31st',
    monthly(31),
    ['05-30 10:00 PrevDayAt10AM', '05-31 10:00 SameDayAt10AM', '07-30 10:00 PrevDayAt10AM'],
  ],
  [
    'monthly, on two days in a row',
    monthly(2, 1),
    ['04-30 10:00 PrevDayAt10AM', '05-01 10:00 SameDayAt10AM', '05-02 10:00 SameDayAt10AM'],
  ],
  ['never due', { ...monthly(30), repeatInterval: 12, startDate: '2026-02-01' }, []],
  ['switched off', { isReminderEnabled: false }, []],
])('%s', (_name, fields, expected) => {
  process.env.TZ = 'Europe/Berlin';
  const reminders = reminderTimes(habitWith(fields), new Date(2026, 3, 15, 9)).slice(0, 3);
  expect(
    reminders.map(({ date, scheduleTime, repeatsDaily }) =>
      [dayjs(date).format('MM-DD HH:mm'), scheduleTime, ...(repeatsDaily ? ['daily'] : [])].join(' '),
    ),
  ).toEqual(expected);
});

/** Each zone with a day on which its clocks change. */
const CLOCK_CHANGES = [
  ['Europe/Berlin', '2026-03-29'],
  ['Europe/Berlin', '2026-10-25'],
  ['America/Santiago', '2026-09-06'],
  ['America/Havana', '2026-11-01'],
  ['Australia/Lord_Howe', '2026-10-04'],
  ['Pacific/Chatham', '2026-04-05'],
];

it.each(CLOCK_CHANGES)(
  'reminds on exactly the open due days, at the time on the clock: %s, %s',
  (zone, change) => {
    process.env.TZ = zone;
    let seed = 1;
    const below = (limit: number) => (seed = (seed * 48_271) % 2_147_483_647) % limit;
    const some = (count: number, pick: () => number) => Array.from({ length: below(count + 1) }, pick);
    const dayNear = (range: number) => dayOf(`${change}T12:00`) - range + below(2 * range);

    for (let round = 0; round < 500; round++) {
      const now = new Date(startOfDay(dayNear(4)).getTime() + below(24 * HOUR) * 1000);
      const repeatFrequency = below(3);
      const minutes = [0, 30, 150, 165, below(1440), below(1440)][below(6)]!;
      const habit = habitWith({
        isRepeated: below(6) > 0,
        repeatFrequency,
        repeatInterval: [1, 1, 2, 3][below(4)],
        repeatDays: some(4, () => (repeatFrequency === 1 ? below(7) : 1 + below(31))),
        startDate: startOfDay(dayNear(below(2) ? 5 : 90)).toISOString(),
        endDate: below(3) ? null : startOfDay(dayNear(40)).toISOString(),
        startTimeSeconds: minutes * 60,
        closedDays: some(2, () => dayNear(5)),
      });
      const time = minutes || 600;
      const timeOn = (day: number) => new Date(1970, 0, 1 + day, Math.floor(time / 60), time % 60);

      const expected: Date[] = [];
      for (let day = dayOf(now); day < dayOf(now) + 400; day++) {
        const isOpen = isDueOn(dueRuleOf(habit), day) && !habit.closedDays.includes(day);
        if (isOpen && timeOn(day) > now) expected.push(timeOn(day));
      }

      const reminders = reminderTimes(habit, now);
      const delivered: Date[] = [];
      for (const { date, scheduleTime, repeatsDaily } of reminders) {
        if (/PrevDay|24Hours/.test(scheduleTime)) {
          expect(date > now && isDueOn(dueRuleOf(habit), dayOf(date) + 1)).toBe(true);
          continue;
        }
        delivered.push(date);
        while (repeatsDaily && delivered.length < 20) delivered.push(nextDailyTime(date, delivered.at(-1)!));
      }
      const isCut = reminders.length >= MAX_REMINDERS || reminders.at(-1)?.repeatsDaily;
      const inRange = delivered.filter((date) => dayOf(date) < dayOf(now) + 400);
      expect(inRange, JSON.stringify({ habit, now })).toEqual(
        isCut ? expected.slice(0, delivered.length) : expected,
      );
    }
  },
);
