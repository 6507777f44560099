import type { UserDetail, UserSummary } from '@orlenta/contract';
import { type HttpServiceResponse, Query } from '@orlenta/lumetra';

/** Both resolve to the HTTP response. It has no data (status 204) before the first questions are answered. */

export class GetUserDetailQuery extends Query<HttpServiceResponse<UserDetail | undefined>> {
  readonly identifier = 'GetUserDetail';
}

export class GetUserSummaryQuery extends Query<HttpServiceResponse<UserSummary | undefined>> {
  readonly identifier = 'GetUserSummaryQuery';
}
