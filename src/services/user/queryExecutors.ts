import { type HttpServiceResponse, HttpStatusCode, type IAsyncQueryExecutor } from '@orlenta/lumetra';

import { resolveService } from '../serviceLocator';
import type { GetUserDetailQuery, GetUserSummaryQuery } from './queries';

/** A 204 response has an empty string as its data. */
const withoutEmptyData = <Data>(
  response: HttpServiceResponse<Data>,
): HttpServiceResponse<Data | undefined> =>
  response.isSuccessful && response.statusCode === HttpStatusCode.NO_CONTENT
    ? { ...response, data: undefined }
    : response;

export class GetUserDetailQueryExecutor implements IAsyncQueryExecutor<GetUserDetailQuery> {
  readonly identifier = 'GetUserDetail';
  private readonly appApi = resolveService('IAppApiService');

  async executeAsync() {
    return withoutEmptyData(await this.appApi.get('/api/v1/user/detail'));
  }
}

export class GetUserSummaryQueryExecutor implements IAsyncQueryExecutor<GetUserSummaryQuery> {
  readonly identifier = 'GetUserSummaryQuery';
  private readonly appApi = resolveService('IAppApiService');

  async executeAsync() {
    return withoutEmptyData(await this.appApi.get('/api/v1/user/summary'));
  }
}

export const userQueryExecutors = { GetUserSummaryQueryExecutor, GetUserDetailQueryExecutor };
