export * from './appleHealth';
export * from './googleFit';
export * from './healthConnect';
export type { HostModule } from './HostModule';
export { createInMemoryHealthStore } from './inMemoryStore';
