import { createContext, useContext, type ReactNode } from 'react';
import { View } from 'react-native';

/** Identifier under which the modal around looks for its title. */
export const ModalTitleId = createContext<string | undefined>(undefined);

/** Whatever stands in it names the modal for a screen reader. */
export function ModalTitle({ children }: { children?: ReactNode }) {
  return <View id={useContext(ModalTitleId)}>{children}</View>;
}
