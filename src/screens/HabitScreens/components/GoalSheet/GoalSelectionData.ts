import type { Habit } from '@orlenta/contract';

/** Both null for a habit without a goal. Unit 0 is litres. */
export type GoalSelectionData = Pick<Habit, 'goalUnit' | 'goalAmount'>;
