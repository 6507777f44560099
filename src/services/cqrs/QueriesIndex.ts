export * from '../habits/queries/habitQueries';
export * from '../journal/queries';
export * from '../user/queries';
