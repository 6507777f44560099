import {
  type GetCurrentRouteNameQuery,
  type GetNavigationRefQuery,
  type GetUserTimezoneQuery,
  type IAsyncQueryExecutor,
  type IQueryExecutor,
  isFault,
} from '@orlenta/lumetra';

import { getCurrentRouteName, navigationRef } from '#/navigation/NavigationFunctions';

import { resolveService } from '../serviceLocator';

/** Executors of the queries that the design system sends to its host app. */

export class GetCurrentRouteNameQueryExecutor implements IQueryExecutor<GetCurrentRouteNameQuery> {
  readonly identifier = 'GetCurrentRouteNameQuery';

  execute(): string {
    return getCurrentRouteName();
  }
}

export class GetNavigationRefQueryExecutor implements IQueryExecutor<GetNavigationRefQuery> {
  readonly identifier = 'GetNavigationRefQuery';

  execute(): typeof navigationRef {
    return navigationRef;
  }
}

export class GetUserTimezoneQueryExecutor implements IAsyncQueryExecutor<GetUserTimezoneQuery> {
  readonly identifier = 'GetUserTimezoneQuery';
  private readonly appApi = resolveService('IAppApiService');
  private readonly crashlytics = resolveService('ICrashlyticsService');

  async executeAsync(): Promise<string | undefined> {
    const response = await this.appApi.get('/api/v1/user/timezone');
    if (response.isSuccessful) return response.data ? response.data.timezone : undefined;
    if (!isFault(response)) return undefined;
    this.crashlytics.log('Response', response);
    const tag = 'GetUserTimezoneQueryExecutor.executeAsync';
    this.crashlytics.recordError(new Error('Timezone request failed'), tag);
    return undefined;
  }
}
