import { dayOf } from '@orlenta/contract';
import {
  ModalLayer,
  scaleHeight,
  scaleWidth,
  useControlName,
  useLocalization,
  VerticalGradient,
} from '@orlenta/lumetra';
import { useRef } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import {
  AddReflectionButtonIllustration,
  AddReflectionDisableButtonIllustration,
} from '#/assets/illustrations/AppIllustrations';
import { AddButtonActionTypeContainer } from '#/components/AddButtonActionTypeContainer';
import { IS_RTL, PubSubToken, Screens } from '#/constants/AppConstantsIndex';
import { type EventName, Events } from '#/constants/events';
import { useQelNavigation, useTopic, useTypedLumetraTheme } from '#/hooks';
import { ADD_BUTTON_TOP_MARGIN, QelTabBarAddButton, TAB_BAR_HEIGHT } from '#/navigation/tabBar';
import { logEvent } from '#/services/events/logEvent';
import { lastReflectionOn } from '#/services/journal/lastReflection';
import { LoggingType } from '#/services/journal/reflection';
import { openDraft } from '#/services/journal/reflectionDraft';
import { useCalendarDayStore, useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { useDraftLoad } from '../useDraftLoad';
import { useLoggingScreenData } from '../useLoggingScreenData';
import { useMenuMotion } from './useMenuMotion';

/** What the round button of the tab bar offers: a new habit, or the selected day's reflection. */
export default function LoggingMainScreen() {
  const navigation = useQelNavigation();
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize } = useLocalization();
  const nameOf = useControlName();
  const { bottom } = useSafeAreaInsets();
  const selectedDate = useDateSelectionFromWeeklyCalendarStore((state) => state.selectedDate);
  const today = useCalendarDayStore((state) => state.today);
  const { screenData: moodEntry, getHeaderDateTitleText } = useLoggingScreenData(LoggingType.Mood);
  const reflection = useDraftLoad(selectedDate, () => {
    const known = lastReflectionOn(dayOf(selectedDate));
    return openDraft(known && [known], { isNew: true });
  });
  const { cardsStyle, buttonStyle, leave } = useMenuMotion();
  const isLeaving = useRef(false);
  const isFutureDay = dayOf(selectedDate) > today;
  const { getColor } = themeValueProvider;

  function reflectionTitle() {
    if (reflection.status === 'loading') return '\u00a0';
    // The reflection's own screen then offers to load it again.
    if (reflection.status === 'failed') return getHeaderDateTitleText();
    return localize(
      moodEntry ? 'todayScreen_editReflectionCard_title_text' : 'todayScreen_addReflectionCard_title_text',
    );
  }

  const leaveMenu = () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    leave(navigation.goBack);
  };
  useTopic(PubSubToken.CLOSE_LOGGING_MAIN_SCREEN, leaveMenu);

  const open = (screen: 'HABIT_SELECTION' | 'TODAY_MOOD_SCREEN', event: EventName) => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    logEvent(event);
    navigation.replace(Screens.LOGGING_STACK, { screen });
  };

  return (
    <ModalLayer aria-label={localize('todayScreen_addHabitCard_title_text')} onEscape={leaveMenu}>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={leaveMenu}
        style={[styles.screen, { paddingBottom: bottom || scaleHeight(8) }]}
      >
        <VerticalGradient
          stops={[
            [0, getColor('transparentWhite')],
            [0.5, getColor('globalUiOpacityWhite050')],
            [1, getColor('transparentWhite')],
          ]}
          style={styles.band}
        />
        <Animated.View style={[styles.cards, cardsStyle]}>
          <AddButtonActionTypeContainer
            title={localize('todayScreen_addHabitCard_title_text')}
            description={localize('todayScreen_addHabitCard_description_text')}
            onPress={() => open(Screens.HABIT_SELECTION, Events.ADD_HABIT_CARD_CLICKED)}
          />
          <AddButtonActionTypeContainer
            title={reflectionTitle()}
            description={localize('todayScreen_addReflectionCard_description_text')}
            background="yellowBackground"
            rotate={IS_RTL ? '-4deg' : '4deg'}
            Image={isFutureDay ? AddReflectionDisableButtonIllustration : AddReflectionButtonIllustration}
            disabled={isFutureDay}
            onPress={() => open(Screens.TODAY_MOOD_SCREEN, Events.ADD_REFLECTION_CARD_CLICKED)}
          />
        </Animated.View>
        <View style={styles.button}>
          <Animated.View style={buttonStyle}>
            <QelTabBarAddButton rotateOnMount label={nameOf('close')} onPress={leaveMenu} />
          </Animated.View>
        </View>
      </Pressable>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end' },
  band: { position: 'absolute', bottom: TAB_BAR_HEIGHT, start: 0, end: 0, height: scaleHeight(280) },
  cards: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: scaleWidth(16),
    marginBottom: TAB_BAR_HEIGHT / 2 + scaleHeight(16),
  },
  // The close button covers the tab bar's plus, which stays visible through the backdrop.
  button: {
    alignSelf: 'center',
    marginBottom: TAB_BAR_HEIGHT - ADD_BUTTON_TOP_MARGIN - scaleWidth(64),
  },
});
