export { LumetraListItem, type LumetraListItemProps } from './LumetraListItem';
