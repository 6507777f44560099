export * from './CommandsIndex';
export * from './QueriesIndex';
