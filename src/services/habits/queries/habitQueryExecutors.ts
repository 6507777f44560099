import { GetHabitDataQueryExecutor } from './GetHabitDataQueryExecutor';
import { GetRoutineQueryExecutor } from './GetRoutineQueryExecutor';
import {
  GetHabitDetailsQueryExecutor,
  GetHabitItemDetailQueryExecutor,
  GetHabitListQueryExecutor,
  GetHabitPresetsExecutor,
  GetHabitRemindersQueryExecutor,
  GetHabitSummariesQueryExecutor,
} from './habitExecutors';
import { GetHabitStreakDetailQueryExecutor, GetHabitStreaksListQueryExecutor } from './streakExecutors';

export const habitQueryExecutors = {
  GetHabitDataQueryExecutor,
  GetHabitPresetsExecutor,
  GetHabitSummariesQueryExecutor,
  GetHabitRemindersQueryExecutor,
  GetRoutineQueryExecutor,
  GetHabitDetailsQueryExecutor,
  GetHabitStreaksListQueryExecutor,
  GetHabitStreakDetailQueryExecutor,
  GetHabitItemDetailQueryExecutor,
  GetHabitListQueryExecutor,
};
