export { LumetraTextArea, type LumetraTextAreaProps } from './LumetraTextArea';
