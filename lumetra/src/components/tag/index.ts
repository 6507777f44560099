export { LumetraTag, type LumetraTagProps } from './LumetraTag';
