import { resolveService } from '../serviceLocator';
import type { QueryAnswer } from './QueryAnswer';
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

  /** A success may come without data. */
  protected async fetch<Data>(
    path: string,
    { message, tag }: Failure,
  ): Promise<QueryAnswer<Data | undefined>> {
    const response = await this.appApi.get<Data>(path);
    if (response.isSuccessful) {
      return { isSuccessful: true, data: isMissing(response.data) ? undefined : response.data };
    }
    reportFailure(message, tag, { response });
    return {
      isSuccessful: false,
      errorMessage: response.error.errorMessage ?? undefined,
      ...(response.statusCode === 404 && { isNotFound: true }),
    };
  }

  /** A success without data counts as a failure without a message. */
  protected async fetchData<Data>(path: string, failure: Failure): Promise<QueryAnswer<Data>> {
    const answer = await this.fetch<Data>(path, failure);
    if (!answer.isSuccessful) return answer;
    return answer.data === undefined ? { isSuccessful: false } : { isSuccessful: true, data: answer.data };
  }
}

/** The two path segments of a date range. */
export const dateRangePath = (startDate: Date, endDate: Date): string =>
  `${startDate.toISOString()}/${endDate.toISOString()}`;

/** Makes the URL unique, so that no HTTP cache returns a stale response. */
export const withoutCache = (path: string): string => `${path}?timestamp=${Date.now()}`;
