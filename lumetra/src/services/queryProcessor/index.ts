export { GetCurrentRouteNameQuery, GetNavigationRefQuery, GetUserTimezoneQuery } from './hostQueries';
export type * from './IQueryProcessor';
export { Query } from './Query';
export { QueryProcessor } from './QueryProcessor';
