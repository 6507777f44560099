export * from './LumetraDependencyContainer';
export * from './Services';
