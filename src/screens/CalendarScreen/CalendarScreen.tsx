import { LumetraStatusBar, scaleHeight } from '@orlenta/lumetra';
import { useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Screens } from '#/constants/AppConstantsIndex';
import { CALENDAR_TAB_KEY } from '#/constants/calendarTabKey';
import { Events } from '#/constants/events';
import { useQelNavigation, useTypedLumetraTheme } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import type { HabitCalendarDayInfo } from '#/stores';

import { calendarTabData } from './calendarTabs';
import { DateDetailBottomSheet, type DateDetailBottomSheetRef } from './daySheet/DateDetailBottomSheet';
import { Header } from './Header';
import { JournalTab } from './journal/JournalTab';
import { MonthsTab } from './MonthsTab';
import { useCalendarScreen } from './useCalendarScreen';

export default function CalendarScreen() {
  const navigation = useQelNavigation();
  const { themeValueProvider } = useTypedLumetraTheme();
  const { top } = useSafeAreaInsets();
  const { calendarRef, tab, selectTab, journalDate, journalKey } = useCalendarScreen();
  const daySheet = useRef<DateDetailBottomSheetRef>(null);
  const isJournal = tab === CALENDAR_TAB_KEY.JOURNAL;
  const backgroundColor = themeValueProvider.getColor('globalUiOpacityWhite');

  const openDay = (day: HabitCalendarDayInfo) => {
    daySheet.current?.show(day);
    logEvent(Events.CALENDAR_DAY_CLICKED);
  };

  return (
    <View style={[styles.fill, { paddingTop: top || scaleHeight(8), backgroundColor }]}>
      <LumetraStatusBar barStyle="dark-content" />
      <Header
        calendarTabData={calendarTabData}
        selectedTabKey={tab}
        onTabPress={selectTab}
        onListPress={() => navigation.navigate(Screens.ALL_HABIT_LIST_SCREEN)}
      />
      <View style={styles.fill}>
        <View aria-hidden={isJournal} style={[StyleSheet.absoluteFill, isJournal && styles.hidden]}>
          <MonthsTab calendarRef={calendarRef} onDayPress={openDay} />
        </View>
        {isJournal && <JournalTab key={journalKey} date={journalDate} rnavigation={navigation} />}
      </View>
      <DateDetailBottomSheet
        ref={daySheet}
        onEmptyStateButton={(date) =>
          navigation.navigate(Screens.HABIT_SELECTION, { selectedDate: date.toISOString() })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // On phones `display: none` removes the native views, and the scroll position with them.
  hidden: Platform.OS === 'web' ? { display: 'none' } : { opacity: 0, pointerEvents: 'none' },
});
