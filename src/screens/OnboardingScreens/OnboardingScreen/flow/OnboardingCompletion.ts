import type { Command } from '@orlenta/lumetra';

import { InsertOrUpdateUserOnboardingDataCommand, SyncUserStoreCommand } from '#/services/cqrs/CommandsIndex';
import { storeOnboardingCompletion } from '#/services/onboarding/completionEntry';
import { planFirstHabit, saveFirstHabit } from '#/services/onboarding/firstHabit';
import type { OnboardingState } from '#/services/onboarding/OnboardingState';
import type { PendingFirstHabit } from '#/services/onboarding/pendingFirstHabit';
import { resolveService } from '#/services/serviceLocator';

import { mapToHabitOnboardingModel } from './mapToHabitOnboardingModel';

/**
 * Sends the requests that complete the onboarding. After a failure the next run resumes at the failed step and
 * repeats the identical request, because only the response may have been lost.
 */
export class OnboardingCompletion {
  private readonly commandBus = resolveService('ICommandBus');
  private readonly localization = resolveService('ILocalizationService');

  private readonly openedAt = new Date();
  private savedAnswers?: string;
  private habit?: PendingFirstHabit;
  private isHabitCompleted = false;

  constructor(private readonly showErrorMessage: (message: string) => void) {}

  /** Resolves to true on success. On failure it shows an error message and resolves to false. */
  async run(answers: OnboardingState): Promise<boolean> {
    this.habit ??= planFirstHabit(this.openedAt);

    const model = mapToHabitOnboardingModel(answers);
    const answersText = JSON.stringify(model);
    if (answersText !== this.savedAnswers) {
      if (!(await this.send(new InsertOrUpdateUserOnboardingDataCommand(model)))) return false;
      this.savedAnswers = answersText;
      storeOnboardingCompletion(new Date().toISOString());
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
