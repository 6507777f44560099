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

import {
  GetCurrentRouteNameQueryExecutor,
  GetNavigationRefQueryExecutor,
  GetUserTimezoneQueryExecutor,
} from './hostQueryExecutors';
import { registerHandlers, type HandlerClasses } from './registerHandlers';

/** An area with handlers of its own exports them as such a list, which is spread in here: `...habitCommandHandlers`. */
const ASYNC_COMMAND_HANDLERS: HandlerClasses = {
  MarkStoryAsSeenCommandHandler,
  LogStoryAnalyticsCommandHandler,
  ApproveTermsCommandHandler,
  SyncIdentityUserInfoStoreCommandHandler,
  ChangeProfilePhotoCommandHandler,
  DeleteProfilePhotoCommandHandler,
  UpdateIdentityUserCommandHandler,
};

const ASYNC_QUERY_EXECUTORS: HandlerClasses = {
  GetUserTimezoneQueryExecutor,
  GetStoryListQueryExecutor,
  GetStoryItemsQueryExecutor,
};

const QUERY_EXECUTORS: HandlerClasses = {
  GetCurrentRouteNameQueryExecutor,
  GetNavigationRefQueryExecutor,
};

export function registerCQRSServices(): void {
  container.register('ICommandBus', CommandBus);
  container.register('IQueryProcessor', QueryProcessor);
  registerHandlers('IAsyncCommandHandler', ASYNC_COMMAND_HANDLERS);
  registerHandlers('IAsyncQueryExecutor', ASYNC_QUERY_EXECUTORS);
  registerHandlers('IQueryExecutor', QUERY_EXECUTORS);
}
