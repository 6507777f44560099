import type { LocalizationKey } from '@orlenta/lumetra';

import type { HabitCalendarDayInfo } from '#/stores';

export type DayCounts = Pick<HabitCalendarDayInfo, 'doneCount' | 'totalCount'>;

/** From 0 to 100, not rounded. */
export const successRate = ({ doneCount, totalCount }: DayCounts): number =>
  totalCount > 0 ? (doneCount * 100) / totalCount : 0;

/** The sentence about a day, with the counts for its placeholders. */
export function summaryOf(
  { doneCount, totalCount }: DayCounts,
  isFuture: boolean,
): [key: LocalizationKey, counts: number[]] {
  if (isFuture) return ['habitSheet_habitAmount_present_text', [totalCount]];
  if (doneCount === 0) return ['habitSheet_habitAmount_completedNone_past_text', [totalCount]];
  if (doneCount === totalCount) return ['habitSheet_habitAmount_completedAll_past_text', [doneCount]];
  return ['habitSheet_habitAmount_completedSome_past_text', [totalCount, doneCount]];
}
