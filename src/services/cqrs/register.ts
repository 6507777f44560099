import {
  ApproveTermsCommandHandler,
  ChangeProfilePhotoCommandHandler,
  CommandBus,
  DeleteProfilePhotoCommandHandler,
  GetStoryItemsQueryExecutor,
  GetStoryListQueryExecutor,
  LogStoryAnalyticsCommandHandler,
  MarkStoryAsSeenCommandHandler,
  QueryProcessor,
  SyncIdentityUserInfoStoreCommandHandler,
  UpdateIdentityUserCommandHandler,
} from '@orlenta/lumetra';
import { container } from 'tsyringe';

import { habitCommandHandlers } from '../habits/commands/habitCommandHandlers';
import { habitQueryExecutors } from '../habits/queries/habitQueryExecutors';
import { journalCommandHandlers } from '../journal/commandHandlers';
import { journalQueryExecutors } from '../journal/queryExecutors';
import { registerList, type ServiceClasses } from '../registerList';
import { userCommandHandlers } from '../user/commandHandlers';
import { userQueryExecutors } from '../user/queryExecutors';
import {
  GetCurrentRouteNameQueryExecutor,
  GetNavigationRefQueryExecutor,
  GetUserTimezoneQueryExecutor,
} from './hostQueryExecutors';

/** An area with handlers of its own exports them as such a list, which is spread in here: `...habitCommandHandlers`. */
const ASYNC_COMMAND_HANDLERS: ServiceClasses = {
  MarkStoryAsSeenCommandHandler,
  LogStoryAnalyticsCommandHandler,
  ...userCommandHandlers,
  ApproveTermsCommandHandler,
  SyncIdentityUserInfoStoreCommandHandler,
  ChangeProfilePhotoCommandHandler,
  DeleteProfilePhotoCommandHandler,
  UpdateIdentityUserCommandHandler,
  ...habitCommandHandlers,
  ...journalCommandHandlers,
};

const ASYNC_QUERY_EXECUTORS: ServiceClasses = {
  ...userQueryExecutors,
  GetUserTimezoneQueryExecutor,
  ...habitQueryExecutors,
  ...journalQueryExecutors,
  GetStoryListQueryExecutor,
  GetStoryItemsQueryExecutor,
};

const QUERY_EXECUTORS: ServiceClasses = {
  GetCurrentRouteNameQueryExecutor,
  GetNavigationRefQueryExecutor,
};

export function registerCQRSServices(): void {
  container.register('ICommandBus', CommandBus);
  container.register('IQueryProcessor', QueryProcessor);
  registerList('IAsyncCommandHandler', ASYNC_COMMAND_HANDLERS);
  registerList('IAsyncQueryExecutor', ASYNC_QUERY_EXECUTORS);
  registerList('IQueryExecutor', QUERY_EXECUTORS);
}
