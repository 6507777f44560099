import { resolveService } from '../serviceLocator';
import type { QueryAnswer } from './QueryAnswer';
import { reportFailure } from './reportFailure';

/** How the crash reports name a refusal. */
interface Failure {
  message: string;
  tag: string;
}

/** An answer without content has an empty text for its data; any other text is no answer of this API. */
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
    return { isSuccessful: false, errorMessage: response.error.errorMessage ?? undefined };
  }

  /** A success without data counts as a failure that nobody can say anything about. */
  protected async fetchData<Data>(path: string, failure: Failure): Promise<QueryAnswer<Data>> {
    const answer = await this.fetch<Data>(path, failure);
    if (!answer.isSuccessful) return answer;
    return answer.data === undefined ? { isSuccessful: false } : { isSuccessful: true, data: answer.data };
  }
}

/** The part of a path that stands for a time. */
export const timeSpan = (startDate: Date, endDate: Date): string =>
  `${startDate.toISOString()}/${endDate.toISOString()}`;

/** Keeps caches on the way from answering what has changed since. */
export const freshly = (path: string): string => `${path}?timestamp=${Date.now()}`;
