/**
 * Something to change. Its handler writes the outcome onto the command; make a new one for every send.
 *
 * @example
 * const command = new DeleteHabitItemCommand({ habitId });
 * await commandBus.sendAsync(command);
 * if (!command.result) showErrorMessage(command.errorMessage);
 */
export abstract class Command {
  abstract readonly identifier: string;
  result?: boolean;
  /** Present only when there is something to tell the user. */
  errorMessage?: string;
}
