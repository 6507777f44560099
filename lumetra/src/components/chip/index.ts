export { LumetraChip, type LumetraChipProps } from './LumetraChip';
