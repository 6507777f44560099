export type { LumetraSelectionGroupItem } from './LumetraSelectionGroupItem';
export {
  LumetraSelectionListItem,
  type ILumetraSelectionListItemContext,
  type ILumetraSelectionListItemProps,
  type ILumetraSelectionListItemType,
} from './LumetraSelectionListItem';
