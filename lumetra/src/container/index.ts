export * from './LumetraDependencyContainer';
export { default as LumetraDependencyContainer } from './LumetraDependencyContainer';
export * from './Services';
