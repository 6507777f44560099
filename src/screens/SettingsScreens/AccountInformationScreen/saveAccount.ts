import { type Command, UpdateIdentityUserCommand, watchSignedInUser } from '@orlenta/lumetra';

import { ErrorNames } from '#/constants/errorNames';
import { Events } from '#/constants/events';
import { logEvent } from '#/services/events/logEvent';
import { resolveService } from '#/services/serviceLocator';
import { InsertOrUpdateUserOnboardingDataCommand, SyncUserStoreCommand } from '#/services/user/commands';

import type { AccountForm } from './accountForm';

/**
 * Sends only what was edited: another device may have changed the rest. Stops at the first command that fails, and when
 * the user changes.
 */
export async function saveAccount({ name, surname, nickname }: Partial<AccountForm>) {
  const commandBus = resolveService('ICommandBus');
  const isSameUser = watchSignedInUser();
  try {
    const commands: Command[] = [];
    if (name !== undefined || surname !== undefined)
      commands.push(new UpdateIdentityUserCommand({ name: name?.trim(), surname: surname?.trim() }));
    if (nickname !== undefined)
      commands.push(new InsertOrUpdateUserOnboardingDataCommand({ nickname: nickname.trim() || null }));
    for (const command of commands) {
      await commandBus.sendAsync(command);
      if (!command.result) return command;
      if (!isSameUser()) return { result: false, isOfPreviousUser: true };
    }
    await commandBus.sendAsync(new SyncUserStoreCommand());
    logEvent(Events.PROFILE_EDIT);
    return { result: true };
  } catch (error) {
    resolveService('ICrashlyticsService').recordError(error, ErrorNames.UpdateUser);
    return { result: false };
  }
}
