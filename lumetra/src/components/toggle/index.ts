export { LumetraToggle } from './LumetraToggle';
export type { LumetraToggleProps } from './Switch';
