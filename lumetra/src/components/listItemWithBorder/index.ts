export { LumetraListItemWithBorder, type LumetraListItemWithBorderProps } from './LumetraListItemWithBorder';
