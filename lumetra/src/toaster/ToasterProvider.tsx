import { createContext, useContext, useState, type ReactNode } from 'react';

import { LumetraToaster } from './LumetraToaster';
import type { ToastMessage } from './toastMessages';
import { ToastQueue } from './ToastQueue';

export interface LumetraToasterContext {
  showSuccessMessage(message: string): void;
  showErrorMessage(message: string): void;
  show(message: ToastMessage): void;
}

const ToasterContext = createContext<LumetraToasterContext>({
  showSuccessMessage() {},
  showErrorMessage() {},
  show() {},
});

/**
 * Short messages at the top of the screen, one after the other.
 *
 * @example
 * const { showErrorMessage } = useLumetraToaster();
 * if (!result.isSuccessful) showErrorMessage(result.error.errorMessage);
 */
export const useLumetraToaster = (): LumetraToasterContext => useContext(ToasterContext);

export function ToasterProvider({ children }: { children?: ReactNode }) {
  const [{ add, showNext, attach }] = useState(() => new ToastQueue());
  const [context] = useState<LumetraToasterContext>(() => ({
    showSuccessMessage: (message) => add({ type: 'success', message }),
    showErrorMessage: (message) => add({ type: 'error', message }),
    show: add,
  }));
  return (
    <ToasterContext.Provider value={context}>
      {children}
      <LumetraToaster ref={attach} onToasterHide={showNext} />
    </ToasterContext.Provider>
  );
}
