export type {
  ILumetraSelectionListItemContext,
  ILumetraSelectionListItemProps,
  ILumetraSelectionListItemType,
  LumetraSelectionGroupItem,
} from '../choice/types';
export { LumetraSelectionListItem } from './LumetraSelectionListItem';
