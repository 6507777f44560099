export { LumetraDivider, type LumetraDividerProps } from './LumetraDivider';
export { LumetraSectionDivider } from './LumetraSectionDivider';
