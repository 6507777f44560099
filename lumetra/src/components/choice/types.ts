import type { ReactNode } from 'react';

import type { LumetraMargin } from '../../primitives';

export type ILumetraSelectionListItemType = 'radiobutton' | 'checkbox' | 'toggle';

/** Identifies the row in its callbacks. */
export interface ILumetraSelectionListItemContext {
  type?: ILumetraSelectionListItemType;
  disabled?: boolean;
  id?: string;
}

/** At least one of `label` and `footnote` must not be empty. */
export interface ILumetraSelectionListItemProps {
  /** Main text. */
  label?: string;
  /** Small text under the label. */
  footnote?: string;
  /** Drawn before the texts. */
  Icon?: ReactNode;
  /** Drawn right after the label. */
  LabelIcon?: ReactNode;
  /** The mark at the end of the row; none by default. */
  type?: ILumetraSelectionListItemType;
  /** What the mark shows. */
  isSelected?: boolean;
  /** Greys the row out; a press does nothing. */
  disabled?: boolean;
  /** The caller changes the selection. */
  onPress?: (context: ILumetraSelectionListItemContext) => void;
  /** Passed back in the context. */
  id?: string;
  /** Plays the selection haptic before a press is reported. */
  hapticEnabled?: boolean;
  /** Drawn under the texts. */
  renderTag?: (context: ILumetraSelectionListItemContext) => ReactNode;
  margin?: LumetraMargin;
  /** Keeps the texts readable while disabled. */
  footnoteVisibleOnDisable?: boolean;
  /** Opacity of `Icon` while disabled. */
  leftIconOpacityOnDisable?: number;
}

/** An item of a radio or checkbox group. Callers may add fields: the groups pass the whole item to `onChange`. */
export interface LumetraSelectionGroupItem extends Pick<
  ILumetraSelectionListItemProps,
  'label' | 'disabled' | 'Icon' | 'footnote' | 'renderTag'
> {
  /** Identity within the group. */
  key: string;
}
