export { LumetraProfileHeader, type LumetraProfileHeaderProps } from './LumetraProfileHeader';
