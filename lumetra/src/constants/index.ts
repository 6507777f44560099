export * from './LumetraErrorNames';
