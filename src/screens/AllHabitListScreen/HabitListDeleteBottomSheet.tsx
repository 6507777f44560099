import type { SavedHabit } from '@orlenta/contract';
import { LumetraModal, type LumetraModalRef, useLocalization } from '@orlenta/lumetra';
import { type Ref, useImperativeHandle, useRef } from 'react';

import { SheetQuestion } from '#/components/SheetQuestion';
import { Screens } from '#/constants/AppConstantsIndex';
import { useCommand } from '#/hooks';
import { DeleteHabitItemCommand } from '#/services/cqrs/CommandsIndex';

export interface HabitListDeleteBottomSheetRef {
  show: (habit: SavedHabit) => void;
  hide: () => void;
}

interface HabitListDeleteBottomSheetProps {
  ref: Ref<HabitListDeleteBottomSheetRef>;
  onBottomSheetHide?: () => void;
}

/** Asks before a habit is deleted with its history. */
export function HabitListDeleteBottomSheet({ ref, onBottomSheetHide }: HabitListDeleteBottomSheetProps) {
  const { localize } = useLocalization();
  const { send, isBusy } = useCommand();
  const modal = useRef<LumetraModalRef>(null);
  // Cleared by the first choice, so that a press while the sheet leaves sends nothing.
  const asked = useRef<SavedHabit>(undefined);

  const hide = () => {
    asked.current = undefined;
    modal.current?.hide();
  };
  useImperativeHandle(ref, () => ({
    show(habit) {
      asked.current = habit;
      modal.current?.show();
    },
    hide,
  }));

  const remove = async () => {
    const habitData = asked.current;
    if (!habitData) return;
    asked.current = undefined;
    await send(new DeleteHabitItemCommand({ habitData, referrerScreen: Screens.ALL_HABIT_LIST_SCREEN }));
    if (!asked.current) hide();
  };

  return (
    <LumetraModal ref={modal} position="bottom" swipeDisabled={isBusy} onModalHide={onBottomSheetHide}>
      <SheetQuestion
        title={localize('deleteHabitModal_title_text')}
        description={localize('deleteHabitModal_description_text')}
        primary={{ title: localize('deleteHabitModal_deleteButton_text'), onPress: () => void remove() }}
        secondary={{ title: localize('deleteHabitModal_keepButton_text'), onPress: hide }}
        isLoading={isBusy}
      />
    </LumetraModal>
  );
}
