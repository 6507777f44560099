import { registerList } from '../registration';
import { habitCommandHandlers } from './commands/habitCommandHandlers';
import { habitQueryExecutors } from './queries/habitQueryExecutors';

export function registerHabitHandlers(): void {
  registerList('IAsyncCommandHandler', habitCommandHandlers);
  registerList('IAsyncQueryExecutor', habitQueryExecutors);
}
