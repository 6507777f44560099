import { CacheService } from '@orlenta/lumetra';

import { registerList, registerSingleton, registerTransient } from '../registration';
import { GetArticleDetailQueryExecutor, GetQuizItemDetailQueryExecutor } from './detailQueryExecutors';
import { GetDiscoverListQueryExecutor } from './GetDiscoverListQueryExecutor';
import { GetStoriesDataForDisplayQueryExecutor } from './GetStoriesDataForDisplayQueryExecutor';
import { InsightsService } from './InsightsService';
import { StoryClosedEventProcessor } from './StoryClosedEventProcessor';

declare module '@orlenta/lumetra' {
  interface Services {
    IInsightsService: InsightsService;
  }
  interface StoredEntries {
    /** The stories that were chosen for the row. */
    Insights: { ids: string[]; tag: string };
  }
}

export function registerInsightsServices(): void {
  registerSingleton('IInsightsService', InsightsService);
  registerTransient('ICacheService', CacheService);
  registerList('IAsyncQueryExecutor', {
    GetDiscoverListQueryExecutor,
    GetArticleDetailQueryExecutor,
    GetQuizItemDetailQueryExecutor,
    GetStoriesDataForDisplayQueryExecutor,
  });
}

export function registerStoryClosedEventProcessor(): void {
  registerTransient('IStoryClosedEventProcessor', StoryClosedEventProcessor);
}
