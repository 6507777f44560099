import { type HttpServiceResponse, isOfPreviousUser } from '../http/HttpServiceResponse';
import type { Command } from './Command';

/** Copies the outcome of a request onto the command. */
export function reportOutcome(command: Command, response: HttpServiceResponse): void {
  command.result = response.isSuccessful;
  command.errorMessage = response.error?.errorMessage ?? undefined;
  command.isOfPreviousUser = isOfPreviousUser(response);
}
