import { registerList } from '../registration';
import { userCommandHandlers } from './commandHandlers';
import { userQueryExecutors } from './queryExecutors';

export function registerUserHandlers(): void {
  registerList('IAsyncCommandHandler', userCommandHandlers);
  registerList('IAsyncQueryExecutor', userQueryExecutors);
}
