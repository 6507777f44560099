import type { HabitItem } from '@orlenta/contract';
import { dayOf } from '@orlenta/contract';
import { LumetraText, scaleHeight, scaleWidth, useLocalization, useLumetraToaster } from '@orlenta/lumetra';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Screens } from '#/constants/AppConstantsIndex';
import { type QelNavigation, useTypedLumetraTheme } from '#/hooks';
import { useAppStore, useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { DayList } from './DayList';
import { HabitGroupSection } from './HabitGroupSection';

interface TodayListProps {
  rnavigation: QelNavigation;
  onAllHabitsCompleted: () => void;
}

export function TodayList({ rnavigation, onAllHabitsCompleted }: TodayListProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const { showErrorMessage } = useLumetraToaster();
  const [list] = useState(() => new DayList(showErrorMessage));
  const { groups, isLoading } = list.useView();
  const day = useDateSelectionFromWeeklyCalendarStore(({ selectedDate }) => dayOf(selectedDate));
  const isSplashClosed = useAppStore((state) => state.isSplashClosed);

  useEffect(() => list.open(day), [list, day]);

  const actions = {
    open() {},
    async check(item: HabitItem) {
      if (await list.tick(item)) onAllHabitsCompleted();
    },
    edit: ({ id: habitId }: HabitItem) => rnavigation.navigate(Screens.EDIT_HABIT, { habitId }),
    remove() {},
    sticker() {},
  };
  if (isLoading || !isSplashClosed) return <LumetraText variant="body1Medium">…</LumetraText>;
  if (!groups) return <LumetraText variant="body1Medium">failed</LumetraText>;
  return (
    <View style={styles.list}>
      {groups.map((group) => (
        <HabitGroupSection key={group.header} group={group} actions={actions} />
      ))}
      <LumetraText
        variant="captionMiniBold"
        alignSelf="center"
        color={themeValueProvider.getColor('globalUiCoolGray400')}
        margin={{ top: scaleHeight(20) }}
      >
        {localize('todayScreen_taskList_endOfTheList_text_UC')}
      </LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingBottom: scaleHeight(20) }, x: { width: scaleWidth(1) } });
