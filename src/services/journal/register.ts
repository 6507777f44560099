import { registerList } from '../registration';
import { journalCommandHandlers } from './commandHandlers';
import { journalQueryExecutors } from './queryExecutors';

export function registerJournalHandlers(): void {
  registerList('IAsyncCommandHandler', journalCommandHandlers);
  registerList('IAsyncQueryExecutor', journalQueryExecutors);
}
