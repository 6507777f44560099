/**
 * A request to change something. Its handler writes the outcome onto the command; create a new one for every send.
 *
 * @example
 * const command = new DeleteHabitItemCommand({ habitId });
 * await commandBus.sendAsync(command);
 * if (!command.result) showErrorMessage(command.errorMessage);
 */
export abstract class Command {
  abstract readonly identifier: string;
  result?: boolean;
  /** Present only when there is a message to show. */
  errorMessage?: string;
  /** It failed because the user has signed out or changed, which needs no message. */
  isOfPreviousUser?: boolean;
}
