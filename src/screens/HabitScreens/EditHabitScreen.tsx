import { scaleHeight } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { StyleSheet, View } from 'react-native';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { LeaveScreen } from '#/components/LeaveScreen';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { useFailureMessage, useQelNavigation, useQelRoute, useQuery, useTypedLumetraTheme } from '#/hooks';
import { textParam } from '#/navigation/linkParams';
import { GetHabitItemDetailQuery } from '#/services/habits/queries/habitQueries';

import { HabitScreenBody } from './components/HabitScreenBody/HabitScreenBody';

export default function EditHabitScreen() {
  const { params } = useQelRoute<'EDIT_HABIT'>();
  const navigation = useQelNavigation();
  const { themeValueProvider } = useTypedLumetraTheme();
  const showFailure = useFailureMessage();
  const habitId = textParam(params?.habitId);
  // Load the latest version: an edit applies from today on, even if it was opened from a past day.
  const habit = useQuery(habitId ? new GetHabitItemDetailQuery(habitId) : undefined, {
    onFailure: (errorMessage) => {
      showFailure(errorMessage);
      navigation.goBack();
    },
  });

  if (!habitId) return <LeaveScreen />;
  if (habit.status === 'loaded') {
    return (
      <HabitScreenBody
        habitData={habit.data}
        habitType={habit.data.isCustom ? 'custom' : 'preset'}
        headerVariant="edit"
        referrerScreen={params?.referrerScreen}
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
        style={[styles.skeleton, mirroredInRtl]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: scaleHeight(40) },
  skeleton: { width: '100%', aspectRatio: 0.625 },
});
