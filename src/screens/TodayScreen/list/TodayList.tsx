import { dayOf, type HabitItem } from '@orlenta/contract';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';

import { HabitItemBottomSheet, type HabitItemBottomSheetRef } from '#/components/HabitItemBottomSheet';
import { Screens } from '#/constants/AppConstantsIndex';
import { type QelNavigation, useFailureMessage } from '#/hooks';
import { useAppStore, useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { DeleteBottomSheet, type DeleteBottomSheetRef } from '../sheets/DeleteBottomSheet';
import { StickerBottomSheet, type StickerBottomSheetRef } from '../sheets/StickerBottomSheet';
import { DayList } from './DayList';
import { HabitGroups } from './HabitGroups';
import { ListFailure, ListSkeleton, NoHabits } from './insteadOfHabits';

interface TodayListProps {
  rnavigation: QelNavigation;
  onAllHabitsCompleted: () => void;
  /** How many screens the list has been scrolled. */
  scrolledScreens: number;
}

/** The habits of the selected day, with the sheets that open from them. */
export function TodayList({ rnavigation, onAllHabitsCompleted, scrolledScreens }: TodayListProps) {
  const showFailure = useFailureMessage();
  const [list] = useState(() => new DayList(showFailure));
  const { groups, isLoading } = useStore(list.view);
  const day = useDateSelectionFromWeeklyCalendarStore(({ selectedDate }) => dayOf(selectedDate));
  const isSplashClosed = useAppStore((state) => state.isSplashClosed);
  const habitSheet = useRef<HabitItemBottomSheetRef>(null);
  const deleteSheet = useRef<DeleteBottomSheetRef>(null);
  const stickerSheet = useRef<StickerBottomSheetRef>(null);

  useEffect(() => list.open(day), [list, day]);

  const actions = {
    open: (item: HabitItem) => habitSheet.current?.show(item),
    async check(item: HabitItem) {
      if (await list.tick(item)) onAllHabitsCompleted();
    },
    edit: ({ id: habitId }: HabitItem) => rnavigation.navigate(Screens.EDIT_HABIT, { habitId }),
    remove: (item: HabitItem) => deleteSheet.current?.show(item),
    changeSticker: ({ id, sticker }: HabitItem) => stickerSheet.current?.show(id!, sticker),
  };
  const renderList = () => {
    if (isLoading || !isSplashClosed) return <ListSkeleton />;
    if (!groups) return <ListFailure onRetry={list.retry} />;
    if (!groups.length) return <NoHabits />;
    return <HabitGroups groups={groups} scrolledScreens={scrolledScreens} actions={actions} />;
  };
  return (
    <>
      {renderList()}
      <HabitItemBottomSheet ref={habitSheet} />
      <DeleteBottomSheet ref={deleteSheet} />
      <StickerBottomSheet ref={stickerSheet} onStickerSelect={list.putSticker} />
    </>
  );
}
