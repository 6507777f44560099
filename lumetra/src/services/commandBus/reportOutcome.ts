import type { HttpServiceResponse } from '../http/HttpServiceResponse';
import type { Command } from './Command';

/** Writes the server's answer onto the command: whether it worked, and what to tell the user if not. */
export function reportOutcome(command: Command, response: HttpServiceResponse): void {
  command.result = response.isSuccessful;
  command.errorMessage = response.error?.errorMessage ?? undefined;
}
