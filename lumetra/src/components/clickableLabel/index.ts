export { LumetraClickableLabel, type LumetraClickableLabelProps } from './LumetraClickableLabel';
