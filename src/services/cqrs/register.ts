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

import { registerList, registerTransient } from '../registration';
import {
  GetCurrentRouteNameQueryExecutor,
  GetNavigationRefQueryExecutor,
  GetUserTimezoneQueryExecutor,
} from './hostQueryExecutors';

/** The two buses and the handlers of the design system. The app's areas register their own handlers. */
export function registerCQRSServices(): void {
  registerTransient('ICommandBus', CommandBus);
  registerTransient('IQueryProcessor', QueryProcessor);
  registerList('IAsyncCommandHandler', {
    MarkStoryAsSeenCommandHandler,
    LogStoryAnalyticsCommandHandler,
    ApproveTermsCommandHandler,
    SyncIdentityUserInfoStoreCommandHandler,
    ChangeProfilePhotoCommandHandler,
    DeleteProfilePhotoCommandHandler,
    UpdateIdentityUserCommandHandler,
  });
  registerList('IAsyncQueryExecutor', {
    GetUserTimezoneQueryExecutor,
    GetStoryListQueryExecutor,
    GetStoryItemsQueryExecutor,
  });
  registerList('IQueryExecutor', { GetCurrentRouteNameQueryExecutor, GetNavigationRefQueryExecutor });
}
