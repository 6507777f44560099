export { LumetraTextInput, type LumetraTextInputProps } from './LumetraTextInput';
export type { ILumetraTextInputProps, ILumetraTextInputRef } from './useLumetraTextInput';
