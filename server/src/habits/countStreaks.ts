import type { CalendarDay } from '@orlenta/contract';

interface StreakInput {
  /** In order, earliest first. */
  doneDays: CalendarDay[];
  /** Whether an open day breaks a streak. Today never does: it is not over yet. */
  breaks: (day: CalendarDay) => boolean;
  today: CalendarDay;
}

/** The current and the best streak, in days. */
export function countStreaks({ doneDays, breaks, today }: StreakInput): { current: number; best: number } {
  let current = 0;
  let best = 0;
  let previous = doneDays[0] ?? today;
  const isBrokenBefore = (day: CalendarDay) => {
    for (let open = previous + 1; open < day; open++) if (breaks(open)) return true;
    return false;
  };
  for (const day of doneDays) {
    if (day > today) break;
    current = isBrokenBefore(day) ? 1 : current + 1;
    best = Math.max(best, current);
    previous = day;
  }
  return { current: isBrokenBefore(today) ? 0 : current, best };
}
