export { LumetraCheckboxGroup, type LumetraCheckboxGroupProps } from './LumetraCheckboxGroup';
