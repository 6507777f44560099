export { LumetraChip, type LumetraChipProps } from './LumetraChip';
export { useChipRow } from './useChipRow';
