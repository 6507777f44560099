import { resolveService } from '../../container/LumetraDependencyContainer';
import { isFault } from '../http/HttpServiceResponse';
import { maskSecrets } from '../http/maskSecrets';
import type { IAsyncQueryExecutor } from '../queryProcessor/IQueryProcessor';
import type {
  GetStoryItemsQuery,
  GetStoryListQuery,
  StoryListItem,
  StoryAnswer,
  StoryItemData,
} from './storyQueries';

abstract class StoryQueryExecutor {
  private readonly insightApi = resolveService('IInsightApiService');
  private readonly crashlytics = resolveService('ICrashlyticsService');

  /** `subject` names the query in the report of a failure. */
  protected async fetch<Data>(path: string, subject: string, tag: string): Promise<StoryAnswer<Data>> {
    const response = await this.insightApi.get<Data>(path);
    if (response.isSuccessful) return { data: response.data };
    if (isFault(response)) {
      this.crashlytics.log('Response', maskSecrets(response));
      this.crashlytics.recordError(new Error(`${subject} request FAILED!`), tag);
    }
    return { errorMessage: response.error.errorMessage ?? undefined };
  }
}

export class GetStoryListQueryExecutor
  extends StoryQueryExecutor
  implements IAsyncQueryExecutor<GetStoryListQuery>
{
  readonly identifier = 'GetStoryList';

  executeAsync({ tag }: GetStoryListQuery) {
    return this.fetch<StoryListItem[]>(
      `/api/v1/story/list?tag=${encodeURIComponent(tag)}`,
      `Query(${this.identifier}) with tag(${tag})`,
      'GetStoryListQueryExecutor.executeAsync',
    );
  }
}

export class GetStoryItemsQueryExecutor
  extends StoryQueryExecutor
  implements IAsyncQueryExecutor<GetStoryItemsQuery>
{
  readonly identifier = 'GetStoryItems';

  executeAsync({ storyId }: GetStoryItemsQuery) {
    return this.fetch<StoryItemData[]>(
      // The braces are a literal part of the server's path.
      `/api/v1/story/items/{${encodeURIComponent(storyId)}}`,
      `Query(${this.identifier}) with storyId(${storyId})`,
      'GetStoryItemsQueryExecutor.executeAsync',
    );
  }
}
