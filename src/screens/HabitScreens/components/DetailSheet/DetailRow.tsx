import type { LumetraModalRef } from '@orlenta/lumetra';
import { type ComponentType, type Ref, useRef } from 'react';
import { Keyboard } from 'react-native';

import { HabitSelectionListItem } from './HabitSelectionListItem';

export interface DetailSheetOf<Data> {
  modalRef: Ref<LumetraModalRef>;
  /** Read when the sheet is created: what is set in it stays there until the editor closes. */
  data: Data;
  /** The owner hides the sheet. */
  onApplyButton: (data: Data) => void;
}

interface DetailRowProps<Data> {
  title: string;
  value: string;
  Sheet: ComponentType<DetailSheetOf<Data>>;
  data: Data;
  onApplyPress: (data: Data) => void;
}

/** A detail of the habit, and the sheet behind it. */
export function DetailRow<Data>({ title, value, Sheet, data, onApplyPress }: DetailRowProps<Data>) {
  const modal = useRef<LumetraModalRef>(null);
  return (
    <>
      <HabitSelectionListItem
        title={title}
        selectedValue={value}
        onPress={() => {
          Keyboard.dismiss();
          modal.current?.show();
        }}
      />
      <Sheet
        modalRef={modal}
        data={data}
        onApplyButton={(applied) => {
          onApplyPress(applied);
          modal.current?.hide();
        }}
      />
    </>
  );
}
