import { handlersByIdentifier, type HandlerTable } from '../lists/handlersByIdentifier';
import type { IAsyncQueryExecutor, IQueryExecutor, IQueryProcessor } from './IQueryProcessor';
import type { Query } from './Query';

export class QueryProcessor implements IQueryProcessor {
  private static queryExecutors?: HandlerTable<IQueryExecutor>;
  private static asyncQueryExecutors?: HandlerTable<IAsyncQueryExecutor>;

  init(): void {
    QueryProcessor.queryExecutors ??= handlersByIdentifier('IQueryExecutor');
    QueryProcessor.asyncQueryExecutors ??= handlersByIdentifier('IAsyncQueryExecutor');
  }

  process<Answer>(query: Query<Answer>): Answer {
    this.init();
    const executor = QueryProcessor.queryExecutors?.get(query.identifier);
    if (!executor) throw new Error(`No IQueryExecutorExecutor found with id: ${query.identifier}`);
    return executor.execute(query) as Answer;
  }

  // Not an async function: a missing executor must fail at the call, not in a promise that nobody awaits.
  processAsync<Answer>(query: Query<Answer>): Promise<Answer> {
    this.init();
    const executor = QueryProcessor.asyncQueryExecutors?.get(query.identifier);
    if (!executor) throw new Error(`No IAsyncQueryExecutor found with id: ${query.identifier}`);
    return executor.executeAsync(query) as Promise<Answer>;
  }
}
