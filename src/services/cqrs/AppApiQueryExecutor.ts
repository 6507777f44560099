import type { PathOf } from '@orlenta/contract';

import type { AnswerTo } from '../api/EndpointClient';
import { resolveService } from '../serviceLocator';
import { failedAnswer, type QueryAnswer } from './QueryAnswer';
import { reportFailure } from './reportFailure';

/** The message and tag of the crash report for a failed request. */
interface Failure {
  message: string;
  tag: string;
}

/** An empty response has an empty string as its data. This API sends no other string. */
const isMissing = (data: unknown) => data === undefined || data === null || typeof data === 'string';

/** Base of the queries that are one GET on the habits API. */
export abstract class AppApiQueryExecutor {
  private readonly appApi = resolveService('IAppApiService');

  /** A success without data counts as a failure without a message: nothing is known then. */
  protected async fetch<Path extends PathOf<'GET'>>(
    path: Path,
    { message, tag }: Failure,
  ): Promise<QueryAnswer<AnswerTo<'GET', Path>>> {
    const response = await this.appApi.get(path);
    if (response.isSuccessful)
      return isMissing(response.data) ? { isSuccessful: false } : { isSuccessful: true, data: response.data };
    reportFailure(message, tag, { response });
    return failedAnswer(response);
  }
}

/** The two path segments of a date range. */
export const dateRangePath = (startDate: Date, endDate: Date): `${string}/${string}` =>
  `${startDate.toISOString()}/${endDate.toISOString()}`;

/** Makes the URL unique, so that no HTTP cache returns a stale response. */
export const withoutCache = <Path extends string>(path: Path): `${Path}?timestamp=${number}` =>
  `${path}?timestamp=${Date.now()}`;
