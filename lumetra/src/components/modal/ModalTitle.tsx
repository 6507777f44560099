import { createContext, useContext, type ReactNode } from 'react';
import { View } from 'react-native';

/** The element id that the enclosing modal uses as its accessible name. */
export const ModalTitleId = createContext<string | undefined>(undefined);

/** Its content is the modal's name for screen readers. */
export function ModalTitle({ children }: { children?: ReactNode }) {
  return <View id={useContext(ModalTitleId)}>{children}</View>;
}
