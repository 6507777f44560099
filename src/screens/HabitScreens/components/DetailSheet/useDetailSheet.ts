import type { LumetraModalRef } from '@orlenta/lumetra';
import { useRef } from 'react';
import { Keyboard } from 'react-native';

export interface SelectionSheetProps<Data> {
  /** The initial values. Changes that were not applied stay in the sheet until the editor closes. */
  data: Data;
  /** The owner hides the sheet. */
  onApplyButton: (data: Data) => void;
}

/** Opens the sheet of an editor row, and hides it after Apply. */
export function useDetailSheet<Data>(onApplyPress: (data: Data) => void) {
  const modalRef = useRef<LumetraModalRef>(null);
  const open = () => {
    Keyboard.dismiss();
    modalRef.current?.show();
  };
  const apply = (data: Data) => {
    onApplyPress(data);
    modalRef.current?.hide();
  };
  return { modalRef, open, apply };
}
