import { createContext, useContext, useId, useState, type ReactNode } from 'react';

import { LumetraToaster } from './LumetraToaster';
import type { ToastMessage } from './toastMessages';
import { ToastQueue } from './ToastQueue';

export interface LumetraToasterContext {
  showSuccessMessage(message: string): void;
  showErrorMessage(message: string): void;
  show(message: ToastMessage): void;
  /** Hides an error that no longer holds, whichever screen has shown it. */
  hideErrorMessage(): void;
}

const ToasterContext = createContext<Pick<ToastQueue, 'add' | 'hideError'>>({ add() {}, hideError() {} });
const FormContext = createContext<string | undefined>(undefined);

/**
 * Short messages at the top of the screen, one after the other.
 *
 * @example
 * const { showErrorMessage } = useLumetraToaster();
 * if (!result.isSuccessful) showErrorMessage(result.error.errorMessage);
 */
export function useLumetraToaster(): LumetraToasterContext {
  const { add, hideError } = useContext(ToasterContext);
  const form = useContext(FormContext);
  const [toaster] = useState<LumetraToasterContext>(() => ({
    showSuccessMessage: (message) => add({ type: 'success', message, form }),
    showErrorMessage: (message) => add({ type: 'error', message, form }),
    show: (message) => add({ form, ...message }),
    hideErrorMessage: hideError,
  }));
  return toaster;
}

/** A screen or form of its own: its newest message replaces the one before, which no longer holds. */
export const ToasterForm = ({ children }: { children?: ReactNode }) => (
  <FormContext.Provider value={useId()}>{children}</FormContext.Provider>
);

export function ToasterProvider({ children }: { children?: ReactNode }) {
  const [{ add, hideError, showNext, attach }] = useState(() => new ToastQueue());
  return (
    <ToasterContext.Provider value={{ add, hideError }}>
      {children}
      <LumetraToaster ref={attach} onToasterHide={showNext} />
    </ToasterContext.Provider>
  );
}
