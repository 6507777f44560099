export { LumetraModalHeader, type LumetraModalHeaderProps } from './LumetraModalHeader';
