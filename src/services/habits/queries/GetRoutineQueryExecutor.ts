import { type Habit, HabitRepeatFrequency } from '@orlenta/contract';
import type { IAsyncQueryExecutor } from '@orlenta/lumetra';

import { ErrorNames } from '#/constants/AppConstantsIndex';

import { AppApiQueryExecutor } from '../../cqrs/AppApiQueryExecutor';
import type { QueryAnswer } from '../../cqrs/QueryAnswer';
import { resolveService } from '../../serviceLocator';
import { toRoutineSections } from '../records/routineSections';
import type { GetRoutineQuery, RoutineSection } from './habitQueries';

function newHabitFrom(template: Habit, routineId: string): Habit {
  return {
    id: null,
    presetId: template.id,
    routineId,
    isCustom: false,
    startDate: new Date().toISOString(),
    symbol: template.symbol,
    title: template.title,
    isRepeated: template.isRepeated,
    primaryColor: template.primaryColor,
    secondaryColor: template.secondaryColor,
    isReminderEnabled: template.isReminderEnabled,
    repeatFrequency: template.isRepeated ? template.repeatFrequency : HabitRepeatFrequency.None,
    repeatDays: template.repeatDays,
    repeatInterval: template.repeatInterval,
    goalUnit: template.goalUnit,
    goalAmount: template.goalAmount,
    startTimeSeconds: template.startTimeSeconds,
    endTimeSeconds: template.endTimeSeconds,
    subhabits: template.subhabits,
    endDate: null,
  };
}

export class GetRoutineQueryExecutor
  extends AppApiQueryExecutor
  implements IAsyncQueryExecutor<GetRoutineQuery>
{
  readonly identifier = 'GetRoutineQuery';
  private readonly localization = resolveService('ILocalizationService');

  async executeAsync({ routineId }: GetRoutineQuery): Promise<QueryAnswer<RoutineSection[]>> {
    const answer = await this.fetch(`/api/v1/routine/${encodeURIComponent(routineId)}`, {
      message: 'GetRoutineQuery failed',
      tag: ErrorNames.GetRoutineQuery,
    });
    if (!answer.isSuccessful) return answer;

    const rows = answer.data.map((template) => ({
      item: newHabitFrom(template, routineId),
      isSelected: true,
    }));
    return { isSuccessful: true, data: toRoutineSections(rows, (key) => this.localization.localize(key)) };
  }
}
