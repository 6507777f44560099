import type { ILumetraSelectionListItemProps } from './LumetraSelectionListItem';

/** An item of a radio or checkbox group. Callers may add fields: the groups pass the whole item to `onChange`. */
export interface LumetraSelectionGroupItem extends Pick<
  ILumetraSelectionListItemProps,
  'label' | 'disabled' | 'Icon' | 'footnote' | 'renderTag'
> {
  /** Identity within the group. */
  key: string;
}
