import {
  capitalized,
  HeaderFade,
  LumetraStatusBar,
  LumetraText,
  scaleHeight,
  scaleWidth,
  SCREEN_HEIGHT,
  useDayjs,
  useLocalization,
} from '@orlenta/lumetra';
import { useScrollToTop } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { type QelNavigation, useTypedLumetraTheme } from '#/hooks';
import { useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { AllDoneAnimation } from './AllDoneAnimation';
import { WeeklyCalendar } from './calendarStrip/WeeklyCalendar';
import { TodayList } from './list/TodayList';
import { TodayReflection } from './reflection/TodayReflection';
import { TodayBanner } from './TodayBanner';
import { useTodayPopUps } from './useTodayPopUps';

/** Lets the last card show its tick before the animation covers it. */
const ALL_DONE_DELAY_MS = 200;
const REFLECTION_MARGIN = { top: scaleHeight(24), horizontal: scaleWidth(16) };

export default function TodayScreen({ navigation }: { navigation: QelNavigation }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize, localizeNum, languageTag } = useLocalization();
  const dayjs = useDayjs();
  const { top } = useSafeAreaInsets();
  const { selectedDate, isToday } = useDateSelectionFromWeeklyCalendarStore();
  const [isAllDoneShown, setIsAllDoneShown] = useState(false);
  const [isScrolled, setIsScrolled] = useState(false);
  const [scrolledScreens, setScrolledScreens] = useState(0);
  const scrollView = useRef<ScrollView>(null);
  useScrollToTop(scrollView);
  useTodayPopUps();
  const backgroundColor = themeValueProvider.getColor('globalUiCoolGray25');
  return (
    <View style={[styles.screen, { paddingTop: top + scaleHeight(16), backgroundColor }]}>
      <LumetraStatusBar barStyle="dark-content" />
      <View style={styles.header}>
        <LumetraText
          headingLevel={1}
          variant="headline1"
          color={themeValueProvider.getColor('globalUiCoolGray800')}
          margin={{ horizontal: scaleWidth(24), bottom: scaleHeight(16) }}
        >
          {isToday
            ? localize('todayScreen_title_text')
            : capitalized(localizeNum(dayjs(selectedDate).format('dddd, DD')), languageTag)}
        </LumetraText>
        {/* At rest it would cover the top of the selected day. */}
        {isScrolled && <HeaderFade color={backgroundColor} />}
      </View>
      <ScrollView
        ref={scrollView}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => {
          const { y } = nativeEvent.contentOffset;
          setIsScrolled(y > 0);
          setScrolledScreens(Math.floor(y / SCREEN_HEIGHT));
        }}
      >
        <WeeklyCalendar />
        <TodayBanner />
        <TodayReflection margin={REFLECTION_MARGIN} />
        <TodayList
          rnavigation={navigation}
          scrolledScreens={scrolledScreens}
          onAllHabitsCompleted={() => setTimeout(() => setIsAllDoneShown(true), ALL_DONE_DELAY_MS)}
        />
      </ScrollView>
      {isAllDoneShown && <AllDoneAnimation onFinish={() => setIsAllDoneShown(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { zIndex: 1 },
  content: { flexGrow: 1 },
});
