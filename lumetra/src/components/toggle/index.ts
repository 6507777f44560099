export { LumetraToggle, type LumetraToggleProps } from './LumetraToggle';
