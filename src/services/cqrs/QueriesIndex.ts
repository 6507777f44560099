// Importing this index loads every executor. Screens import a query from its own file.
export * from '../discover/detailQueryExecutors';
export { GetDiscoverListQueryExecutor } from '../discover/GetDiscoverListQueryExecutor';
export { GetStoriesDataForDisplayQueryExecutor as GetInsightsDataForDisplayQueryExecutor } from '../discover/GetStoriesDataForDisplayQueryExecutor';
export { GetArticleDetailQuery, GetDiscoverListQuery, GetQuizItemDetailQuery } from '../discover/queries';
export * from '../habits/queries/GetHabitDataQueryExecutor';
export * from '../habits/queries/GetRoutineQueryExecutor';
export * from '../habits/queries/habitExecutors';
export * from '../habits/queries/habitQueries';
export * from '../habits/queries/streakExecutors';
export * from '../journal/queries';
export { GetJournalDetailsQueryExecutor, GetReflectionDataQueryExecutor } from '../journal/queryExecutors';
export * from '../user/queries';
export { GetUserDetailQueryExecutor, GetUserSummaryQueryExecutor } from '../user/queryExecutors';
export { GetCurrentRouteNameQueryExecutor, GetUserTimezoneQueryExecutor } from './hostQueryExecutors';
