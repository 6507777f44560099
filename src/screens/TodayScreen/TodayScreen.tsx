import { LumetraStatusBar, LumetraText, scaleHeight, scaleWidth, useDayjs, useLocalization } from '@orlenta/lumetra';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type QelNavigation, useTypedLumetraTheme } from '#/hooks';
import { useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { TodayList } from './list/TodayList';

export default function TodayScreen({ navigation }: { navigation: QelNavigation }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const dayjs = useDayjs();
  const { top } = useSafeAreaInsets();
  const { selectedDate, isToday } = useDateSelectionFromWeeklyCalendarStore();
  return (
    <View
      style={[
        styles.screen,
        {
          paddingTop: top + scaleHeight(16),
          backgroundColor: themeValueProvider.getColor('globalUiCoolGray25'),
        },
      ]}
    >
      <LumetraStatusBar barStyle="dark-content" />
      <LumetraText variant="headline1" margin={{ horizontal: scaleWidth(24), bottom: scaleHeight(16) }}>
        {isToday ? localize('todayScreen_title_text') : dayjs(selectedDate).format('dddd, DD')}
      </LumetraText>
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <TodayList rnavigation={navigation} onAllHabitsCompleted={() => {}} />
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 }, content: { flexGrow: 1 } });
