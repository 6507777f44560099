export { Query } from './Query';
export { QueryProcessor } from './QueryProcessor';
export type * from './IQueryProcessor';
