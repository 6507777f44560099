export { InsightApiService } from './InsightApiService';
export * from './storyCommands';
export * from './storyQueries';
export { GetStoryItemsQueryExecutor, GetStoryListQueryExecutor } from './storyQueryExecutors';
