export { LumetraRadioGroup, type LumetraRadioGroupProps } from './LumetraRadioGroup';
