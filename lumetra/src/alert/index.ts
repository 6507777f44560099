export { AwaitableAlert, type LumetraAlertButton } from './AwaitableAlert';
