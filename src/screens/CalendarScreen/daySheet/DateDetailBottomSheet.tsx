import { LumetraModal, type LumetraModalRef, LumetraPortalHostNames, SCREEN_HEIGHT } from '@orlenta/lumetra';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';
import type { HabitCalendarDayInfo } from '#/stores';

import { DayDetails } from './DayDetails';

export interface DateDetailBottomSheetRef {
  show: (day: HabitCalendarDayInfo) => void;
  hide: () => void;
}

interface DateDetailBottomSheetProps {
  ref: Ref<DateDetailBottomSheetRef>;
  /** The user wants to add a habit to a day that has none. */
  onEmptyStateButton: (date: Date) => void;
}

/** The result and the habits of one day. */
export function DateDetailBottomSheet({ ref, onEmptyStateButton }: DateDetailBottomSheetProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const modal = useRef<LumetraModalRef>(null);
  const [opening, setOpening] = useState<{ key: number; day: HabitCalendarDayInfo }>();

  const hide = () => modal.current?.hide();
  useImperativeHandle(ref, () => ({
    show(day) {
      setOpening((last) => ({ key: (last?.key ?? 0) + 1, day }));
      modal.current?.show();
    },
    hide,
  }));

  return (
    <LumetraModal ref={modal} position="bottom" portalHostName={LumetraPortalHostNames.HighestOrderHost}>
      {opening && (
        <View
          // Each opening has its own content, so a late response for an earlier one is discarded.
          key={opening.key}
          style={{
            height: SCREEN_HEIGHT * (opening.day.totalCount > 0 ? 0.9 : 0.65),
            flexShrink: 1,
            backgroundColor: themeValueProvider.getColor('globalUiCoolGray25'),
          }}
        >
          <DayDetails
            day={opening.day}
            onAddHabit={() => {
              hide();
              onEmptyStateButton(opening.day.date);
            }}
          />
        </View>
      )}
    </LumetraModal>
  );
}
