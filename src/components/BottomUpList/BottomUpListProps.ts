import type { ReactElement, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface BottomUpListRef {
  /** Puts this distance from the lower end of the content at the list's bottom edge. */
  scrollToOffset: (offset: number, animated: boolean) => void;
}

export interface BottomUpListProps<Item> {
  ref?: Ref<BottomUpListRef>;
  /** The lowest row first. Rows that are appended appear above the others and move nothing. */
  data: readonly Item[];
  keyExtractor: (item: Item) => string;
  /** Rows are never measured. */
  getHeight: (item: Item) => number;
  renderItem: (item: Item) => ReactElement;
  /** Distance from the lower end of the content at which the list starts. */
  initialOffset?: number;
  /** Empty space below the lowest row. */
  bottomSpace?: number;
  /** Shows a spinner above the highest row. */
  isLoadingMore?: boolean;
  /** Called once per approach to the highest row. */
  onReachedTop?: () => void;
  /** Reports the row at the top edge after layout and scrolling, possibly the same one again. */
  onTopRowChange?: (item: Item) => void;
  style?: StyleProp<ViewStyle>;
}

/** The top counts as reached within this share of the visible height. */
export const TOP_THRESHOLD = 0.1;
