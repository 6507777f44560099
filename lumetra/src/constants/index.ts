export * from './LumetraConfig';
export * from './LumetraErrorNames';
