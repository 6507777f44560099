import type { HabitItem } from '@orlenta/contract';
import {
  type Command,
  LatestGuard,
  LumetraModal,
  type LumetraModalRef,
  useLocalization,
} from '@orlenta/lumetra';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';

import { SheetQuestion } from '#/components/SheetQuestion';
import { useFailureMessage } from '#/hooks';
import { DeleteHabitItemCommand, SkipHabitItemCommand } from '#/services/cqrs/CommandsIndex';
import { useService } from '#/services/serviceLocator';

export interface DeleteBottomSheetRef {
  show: (habitItem: HabitItem) => void;
  hide: () => void;
}

interface DeleteBottomSheetProps {
  ref: Ref<DeleteBottomSheetRef>;
  onBottomSheetHide?: () => void;
}

/** Asks whether to skip a habit on the selected day or to delete it. */
export function DeleteBottomSheet({ ref, onBottomSheetHide }: DeleteBottomSheetProps) {
  const { localize } = useLocalization();
  const showFailure = useFailureMessage();
  const commandBus = useService('ICommandBus');
  const modal = useRef<LumetraModalRef>(null);
  const [openings] = useState(() => new LatestGuard());
  const [habitData, setHabitData] = useState<HabitItem>();
  const [isLoading, setIsLoading] = useState(false);

  // The buttons stay disabled while the sheet closes; `show` enables them again.
  const hide = () => modal.current?.hide();
  useImperativeHandle(ref, () => ({
    show(habitItem) {
      openings.start();
      setIsLoading(false);
      setHabitData(habitItem);
      modal.current?.show();
    },
    hide,
  }));

  const send = async (command: Command) => {
    const isSameOpening = openings.watch();
    setIsLoading(true);
    await commandBus.sendAsync(command);
    if (!command.result && !command.isOfPreviousUser) showFailure(command.errorMessage);
    // The sheet may have been closed and reopened for another habit during the request.
    if (isSameOpening()) hide();
  };
  const onOnlyTodayPress = () => habitData && send(new SkipHabitItemCommand({ habitData }));
  const onAllDaysPress = () => habitData && send(new DeleteHabitItemCommand({ habitData }));

  return (
    <LumetraModal ref={modal} position="bottom" onModalHide={onBottomSheetHide}>
      <SheetQuestion
        title={localize('todayScreen_removeTask_bottomShet_title_text')}
        description={localize('todayScreen_removeTask_bottomShet_description_text')}
        primary={{
          title: localize('todayScreen_removeTask_bottomShet_onlyToday_button_text'),
          onPress: onOnlyTodayPress,
        }}
        secondary={{
          title: localize('todayScreen_removeTask_bottomShet_allDays_button_text'),
          onPress: onAllDaysPress,
        }}
        isLoading={isLoading}
      />
    </LumetraModal>
  );
}
