export type { LumetraIcon, LumetraIconProps } from './IconBox';
export * from './LumetraIcons';
