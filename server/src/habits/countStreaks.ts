import type { CalendarDay } from '@orlenta/contract';

interface StreakInput {
  /** In order, earliest first. */
  doneDays: CalendarDay[];
  /** Whether an open day breaks a streak. Today never does: it is not over yet. */
  breaks: (day: CalendarDay) => boolean;
  today: CalendarDay;
}

interface Streaks {
  current: number;
  best: number;
  /** The day on which a streak first had one day, two days and so on. */
  reachedOn: CalendarDay[];
}

/** The current and the best streak, in days. */
export function countStreaks({ doneDays, breaks, today }: StreakInput): Streaks {
  let current = 0;
  const reachedOn: CalendarDay[] = [];
  let previous = doneDays[0] ?? today;
  const isBrokenBefore = (day: CalendarDay) => {
    for (let open = previous + 1; open < day; open++) if (breaks(open)) return true;
    return false;
  };
  for (const day of doneDays) {
    if (day > today) break;
    current = isBrokenBefore(day) ? 1 : current + 1;
    if (current > reachedOn.length) reachedOn.push(day);
    previous = day;
  }
  return { current: isBrokenBefore(today) ? 0 : current, best: reachedOn.length, reachedOn };
}
