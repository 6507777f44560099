/*
 * Draws a card with seven days around today, where finished days carry a check and the others
 * their date. The caller moves the progress through `tickedIndex` and supplies what stands below
 * the row; the card itself only remembers the dates. Background layers come first in the tree, so
 * the texts lie on top of them.
 */
import {
  getLocaleAwareWeekdays,
  LumetraText,
  scaleWidth,
  useLocalization,
  VerticalGradient,
} from '@orlenta/lumetra';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { BounceIn } from 'react-native-reanimated';

import { useTypedLumetraTheme } from '#/hooks';

import { OnboardingWeeklyScheduleCompletedIcon } from './cardIcons';
import { CENTRED } from './texts';

/** Today is the fourth of the seven days. */
export const TODAY_INDEX = 3;

/**
 * Counts in calendar days, and `Date` carries over month ends. On 2 March of a year without a leap
 * day, index 0 gives day 2 + 0 - 3 = -1, which is 27 February, and index 6 gives 5 March.
 */
function daysAroundToday(): Date[] {
  const now = new Date();
  return Array.from(
    { length: 7 },
    (_, index) => new Date(now.getFullYear(), now.getMonth(), now.getDate() + index - TODAY_INDEX),
  );
}

/**
 * A `tickedIndex` of 3 checks the first four days, today included; -1 checks none and 6 the whole
 * row.
 */
interface WeekCardProps {
  /** The days up to this index show a check instead of their date. */
  tickedIndex: number;
  /** Checks enter with a bounce. */
  isBouncing?: boolean;
  /** Drawn below the days. */
  children: ReactNode;
}

/** The top of the Today screen, as a card. */
export function WeekCard({ tickedIndex, isBouncing, children }: WeekCardProps) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize, localizeNum, languageTag } = useLocalization();
  // Computed once on mount, so the dates stay the same across renders, even past midnight.
  const [days] = useState(daysAroundToday);
  // Searched by day number below, not by position, so the order of this list does not matter.
  const weekdays = getLocaleAwareWeekdays(languageTag);
  const white = { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') };
  return (
    <View style={styles.card}>
      <View style={[styles.ground, white]}>
        <VerticalGradient
          stops={[
            [0, 'rgba(239,239,239,1)'],
            [0.75, 'rgba(239,239,239,0)'],
          ]}
        />
      </View>
      <View style={styles.panel}>
        <VerticalGradient
          stops={[
            [0, 'rgba(245,247,249,1)'],
            [1, 'rgba(245,247,249,0)'],
          ]}
        />
      </View>
      <LumetraText variant="headline1">{localize('onboardingScreen_habitCard_today_text')}</LumetraText>
      <View style={styles.days}>
        {days.map((date, index) => (
          <View key={index} style={[styles.day, index === TODAY_INDEX && [styles.today, white]]}>
            <LumetraText
              {...CENTRED}
              variant="captionMiniBold"
              color={themeValueProvider.getColor('globalUiCoolGray400')}
              numberOfLines={1}
              adjustsFontSizeToFit
            >
              {weekdays.find(({ day }) => Number(day) === date.getDay())?.shortName}
            </LumetraText>
            <View style={styles.date}>
              {index <= tickedIndex ? (
                <Animated.View testID="completedDay" entering={isBouncing ? BounceIn : undefined}>
                  <OnboardingWeeklyScheduleCompletedIcon />
                </Animated.View>
              ) : (
                <LumetraText {...CENTRED} variant="body3SemiBold">
                  {localizeNum(date.getDate())}
                </LumetraText>
              )}
            </View>
          </View>
        ))}
      </View>
      {children}
    </View>
  );
}

/**
 * Must stand above `styles`, which reads it while the module loads.
 */
export const WEEK_CARD_PADDING = scaleWidth(24);

const styles = StyleSheet.create({
  card: { padding: WEEK_CARD_PADDING },
  ground: { ...StyleSheet.absoluteFill, borderRadius: scaleWidth(32), overflow: 'hidden' },
  panel: {
    ...StyleSheet.absoluteFill,
    margin: scaleWidth(9),
    borderRadius: scaleWidth(21),
    overflow: 'hidden',
  },
  days: { flexDirection: 'row', justifyContent: 'space-between' },
  day: { width: scaleWidth(32), height: scaleWidth(66), paddingTop: scaleWidth(6) },
  today: { width: scaleWidth(40), borderRadius: scaleWidth(12) },
  date: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
