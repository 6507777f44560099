export { LumetraCustomToaster, type LumetraCustomToasterProps } from './LumetraCustomToaster';
export { LumetraToaster, type LumetraToasterProps } from './LumetraToaster';
export { ToasterForm, useLumetraToaster, type LumetraToasterContext } from './ToasterProvider';
export { useToastsBelowHeader } from './toastPlace';
export type { ToastMessage } from './toastMessages';
