import type { Command } from '@orlenta/lumetra';

import { InsertOrUpdateUserOnboardingDataCommand, SyncUserStoreCommand } from '#/services/cqrs/CommandsIndex';
import { planFirstHabit, saveFirstHabit } from '#/services/onboarding/firstHabit';
import type { OnboardingState } from '#/services/onboarding/OnboardingState';
import type { PendingFirstHabit } from '#/services/onboarding/pendingFirstHabit';
import { resolveService } from '#/services/serviceLocator';

import { mapToHabitOnboardingModel } from './mapToHabitOnboardingModel';

/**
 * What the end of the onboarding does on the server. After a failure the next run goes on where the last one
 * stopped, and sends the step in question again word for word: its answer alone may have been lost.
 */
export class OnboardingCompletion {
  private readonly commandBus = resolveService('ICommandBus');
  private readonly localization = resolveService('ILocalizationService');
  private readonly storage = resolveService('IDeviceStorage');

  private savedAnswers?: string;
  private habit?: PendingFirstHabit;
  private isHabitCompleted = false;

  constructor(private readonly showErrorMessage: (message: string) => void) {}

  /** Answers whether the user is set up now. If not, it has said why. */
  async run(answers: OnboardingState): Promise<boolean> {
    this.habit ??= planFirstHabit();

    const model = mapToHabitOnboardingModel(answers);
    const answersText = JSON.stringify(model);
    if (answersText !== this.savedAnswers) {
      if (!(await this.send(new InsertOrUpdateUserOnboardingDataCommand(model)))) return false;
      this.savedAnswers = answersText;
      this.storage.setItem('OnboardingCompletedEntry', { onboardingCompletedDate: new Date() });
    }

    this.isHabitCompleted ||= await saveFirstHabit(this.habit, (command) => this.send(command));
    return this.isHabitCompleted && this.send(new SyncUserStoreCommand());
  }

  private async send(command: Command): Promise<boolean> {
    await this.commandBus.sendAsync(command);
    if (command.result) return true;
    const generalMessage = this.localization.localize('global_iapErrorMessage_text');
    this.showErrorMessage(command.errorMessage ?? generalMessage);
    return false;
  }
}
