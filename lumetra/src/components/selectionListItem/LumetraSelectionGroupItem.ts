import type { ILumetraSelectionListItemProps } from './LumetraSelectionListItem';

/** An entry of a radio or check group. Callers may add fields: the groups hand the whole entry back. */
export interface LumetraSelectionGroupItem extends Pick<
  ILumetraSelectionListItemProps,
  'label' | 'disabled' | 'Icon' | 'footnote' | 'renderTag'
> {
  /** Identity within the group. */
  key: string;
}
