import type { Habit } from '@orlenta/contract';

export enum TIME_TAB_KEY {
  POINT_OF_TIME,
  TIME_PERIOD,
}

export interface TimeSelectionData extends Pick<Habit, 'startTimeSeconds' | 'endTimeSeconds'> {
  /** The tab that was applied last; absent until then. */
  timeBottomSheetType?: TIME_TAB_KEY;
}
