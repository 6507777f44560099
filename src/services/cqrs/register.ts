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

import { registerList, type ServiceClasses } from '../registerList';
import {
  GetCurrentRouteNameQueryExecutor,
  GetNavigationRefQueryExecutor,
  GetUserTimezoneQueryExecutor,
} from './hostQueryExecutors';

/** An area with handlers of its own exports them as such a list, which is spread in here: `...habitCommandHandlers`. */
const ASYNC_COMMAND_HANDLERS: ServiceClasses = {
  MarkStoryAsSeenCommandHandler,
  LogStoryAnalyticsCommandHandler,
  ApproveTermsCommandHandler,
  SyncIdentityUserInfoStoreCommandHandler,
  ChangeProfilePhotoCommandHandler,
  DeleteProfilePhotoCommandHandler,
  UpdateIdentityUserCommandHandler,
};

const ASYNC_QUERY_EXECUTORS: ServiceClasses = {
  GetUserTimezoneQueryExecutor,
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
