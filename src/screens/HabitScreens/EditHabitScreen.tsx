import type { HabitItem } from '@orlenta/contract';
import { type IQueryProcessor, scaleHeight } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import type { ScreenName } from '#/constants/AppConstantsIndex';
import { useFailureMessage, useQelNavigation, useQelRoute, useTypedLumetraTheme } from '#/hooks';
import { textParam } from '#/navigation/linkParams';
import { GetHabitItemDetailQuery } from '#/services/cqrs/QueriesIndex';
import { useService } from '#/services/serviceLocator';
import { useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { HabitScreenBody } from './components/HabitScreenBody/HabitScreenBody';
import { LeaveScreen } from './LeaveScreen';

interface EditHabitParams {
  habitId: string;
  referrerScreen: ScreenName;
  /** Loads the habit as it is on the selected day. */
  getDataWithDate: boolean;
}

export default function EditHabitScreen() {
  const { params } = useQelRoute<EditHabitParams>();
  const habitId = textParam(params?.habitId);
  if (!habitId) return <LeaveScreen />;
  return (
    <LoadedHabit
      key={habitId}
      habitId={habitId}
      isOnSelectedDay={params?.getDataWithDate !== false}
      referrerScreen={params?.referrerScreen}
    />
  );
}

interface LoadedHabitProps {
  habitId: string;
  isOnSelectedDay: boolean;
  referrerScreen?: ScreenName;
}

function LoadedHabit({ habitId, isOnSelectedDay, referrerScreen }: LoadedHabitProps) {
  const queryProcessor = useService<IQueryProcessor>('IQueryProcessor');
  const navigation = useQelNavigation();
  const { themeValueProvider } = useTypedLumetraTheme();
  const showFailure = useFailureMessage();
  const [habit, setHabit] = useState<HabitItem>();

  const leave = useEffectEvent((errorMessage?: string) => {
    showFailure(errorMessage);
    navigation.goBack();
  });

  useEffect(() => {
    let isOpen = true;
    const { selectedDate } = useDateSelectionFromWeeklyCalendarStore.getState();
    const query = new GetHabitItemDetailQuery(habitId, isOnSelectedDay ? new Date(selectedDate) : undefined);
    void queryProcessor.processAsync(query).then((answer) => {
      if (!isOpen) return;
      if (answer.isSuccessful && answer.data) setHabit(answer.data);
      else leave(answer.errorMessage);
    });
    return () => void (isOpen = false);
  }, [habitId, isOnSelectedDay, queryProcessor]);

  if (habit) {
    return (
      <HabitScreenBody
        habitData={habit}
        habitType={habit.isCustom ? 'custom' : 'preset'}
        headerVariant="edit"
        referrerScreen={referrerScreen}
      />
    );
  }
  return (
    <View
      style={[
        styles.screen,
        { backgroundColor: themeValueProvider.getColor('habitInsertOrUpdateScreenBackgroundColor') },
      ]}
    >
      <LottieAnimation
        source={AppAnimations.editHabitSkeleton}
        autoPlay
        loop={false}
        style={styles.skeleton}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: scaleHeight(40) },
  skeleton: { width: '100%', aspectRatio: 0.625 },
});
