export {
  LumetraDialog,
  type LumetraDialogButton,
  type LumetraDialogProps,
  type LumetraDialogRef,
} from './LumetraDialog';
