import { resolveService } from '../../container';
import type { Command } from '../../services/LumetraServicesIndex';

export type ShowError = (message: string) => void;

/** Sends the command and shows a toast when it fails. Never rejects, not even for a missing handler. */
export async function sendCommand(command: Command, showError: ShowError): Promise<boolean> {
  try {
    await resolveService('ICommandBus').sendAsync(command);
  } catch (error) {
    resolveService('ICrashlyticsService').recordError(error, `LoggingBottomSheet.${command.identifier}`);
  }
  if (command.result) return true;
  showError(
    command.errorMessage || resolveService('ILocalizationService').localize('global_iapErrorMessage_text'),
  );
  return false;
}
