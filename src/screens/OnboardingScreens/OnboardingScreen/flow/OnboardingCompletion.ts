import { dayOf, type Habit, type HabitItem, HabitRepeatFrequency, startOfDay } from '@orlenta/contract';
import type { Command } from '@orlenta/lumetra';
import { randomId } from '@orlenta/platform';

import { Events } from '#/constants/events';
import {
  InsertOrUpdateHabitCommand,
  InsertOrUpdateUserOnboardingDataCommand,
  SyncUserStoreCommand,
  UpdateHabitCompletionStatusCommand,
} from '#/services/cqrs/CommandsIndex';
import { logAttributionEvent, logEvent } from '#/services/events/logEvent';
import type { OnboardingState } from '#/services/onboarding/OnboardingState';
import { resolveService } from '#/services/serviceLocator';

import { mapToHabitOnboardingModel } from './mapToHabitOnboardingModel';

const firstHabit = (title: string): Habit => ({
  id: null,
  presetId: null,
  routineId: null,
  isCustom: true,
  primaryColor: '#1CB0F6',
  secondaryColor: '#BAE7FC',
  title,
  symbol: 'objectAndSymbolsThoughtBalloon',
  startDate: startOfDay(dayOf(new Date())).toISOString(),
  endDate: null,
  isRepeated: true,
  repeatFrequency: HabitRepeatFrequency.Daily,
  repeatInterval: 1,
  repeatDays: null,
  goalUnit: null,
  goalAmount: null,
  startTimeSeconds: (12 * 60 + 45) * 60,
  endTimeSeconds: null,
  isReminderEnabled: true,
  subhabits: null,
});

/**
 * What the end of the onboarding does on the server. After a failure the next run goes on where the last one
 * stopped, and sends the step in question again word for word: its answer alone may have been lost.
 */
export class OnboardingCompletion {
  private readonly commandBus = resolveService('ICommandBus');
  private readonly localization = resolveService('ILocalizationService');
  private readonly storage = resolveService('IDeviceStorage');

  private savedAnswers?: string;
  private habit?: { draft: Habit; time: string; creationKey: string; completionKey: string };
  private savedHabit?: Habit;
  private isHabitCompleted = false;

  constructor(private readonly showErrorMessage: (message: string) => void) {}

  /** Answers whether the user is set up now. If not, it has said why. */
  async run(answers: OnboardingState): Promise<boolean> {
    this.habit ??= {
      draft: firstHabit(this.localization.localize('onboardingScreen_habitCard_breath_text')),
      time: new Date().toISOString(),
      creationKey: randomId(),
      completionKey: randomId(),
    };
    const { draft, time, creationKey, completionKey } = this.habit;

    const model = mapToHabitOnboardingModel(answers);
    const answersText = JSON.stringify(model);
    if (answersText !== this.savedAnswers) {
      if (!(await this.send(new InsertOrUpdateUserOnboardingDataCommand(model)))) return false;
      this.savedAnswers = answersText;
      this.storage.setItem('OnboardingCompletedEntry', { onboardingCompletedDate: new Date() });
    }

    if (!this.savedHabit) {
      const creation = new InsertOrUpdateHabitCommand([draft], creationKey);
      if (!(await this.send(creation))) return false;
      this.savedHabit = creation.response?.[0];
    }

    if (!this.isHabitCompleted) {
      const habitData: HabitItem = {
        ...(this.savedHabit ?? draft),
        createdDate: time,
        date: time,
        isCompleted: true,
        sticker: null,
        completionDate: null,
      };
      const data = { habitData, completionDate: time };
      if (!(await this.send(new UpdateHabitCompletionStatusCommand(data, completionKey)))) return false;
      this.isHabitCompleted = true;
      logEvent(Events.ONBOARDING_COMPLETE);
      logAttributionEvent(Events.ONBOARDING_COMPLETE);
    }

    return this.send(new SyncUserStoreCommand());
  }

  private async send(command: Command): Promise<boolean> {
    await this.commandBus.sendAsync(command);
    if (command.result) return true;
    const generalMessage = this.localization.localize('global_iapErrorMessage_text');
    this.showErrorMessage(command.errorMessage ?? generalMessage);
    return false;
  }
}
