export { BottomUpList } from './BottomUpList';
export type { BottomUpListRef } from './BottomUpListProps';
export { rowOffsets } from './rowOffsets';
