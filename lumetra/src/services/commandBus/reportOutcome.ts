import type { HttpServiceResponse } from '../http/HttpServiceResponse';
import type { Command } from './Command';

/** Copies the success flag and the error message of a response onto the command. */
export function reportOutcome(command: Command, response: HttpServiceResponse): void {
  command.result = response.isSuccessful;
  command.errorMessage = response.error?.errorMessage ?? undefined;
}
