import type { HabitStreakDetail } from '@orlenta/contract';
import {
  type LocalizationKey,
  LumetraContainer,
  LumetraText,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';
import { StickerType } from '#/services/habits/records';

import { StreakPicture } from '../streaks/StreakPicture';
import { StatsSticker } from './StatsSticker';

function Card({ label, children }: { label: LocalizationKey; children: ReactNode }) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize } = useLocalization();
  return (
    <LumetraContainer accessible style={styles.card}>
      <LumetraText
        variant="footnote2SemiBold"
        color={getColor('globalUiCoolGray400')}
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {localize(label)}
      </LumetraText>
      {children}
    </LumetraContainer>
  );
}

/** The current streak, the longest one and the number of completions. */
export function HabitStreakStatsCardsContainer({ habitDetail }: { habitDetail: HabitStreakDetail }) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize, localizeNum } = useLocalization();
  const counter = (label: LocalizationKey, value: number | undefined, sticker: StickerType) => (
    <Card label={label}>
      <View style={styles.value}>
        <LumetraText variant="headline1">{localizeNum(value ?? 0)}</LumetraText>
        <StatsSticker type={sticker} />
      </View>
    </Card>
  );

  return (
    <View style={styles.cards}>
      <View style={styles.column}>
        <Card label="habitStreakSheet_currentStreakCard_text">
          <View>
            <View style={styles.value}>
              <LumetraText variant="superiorSmall" flexShrink={1} numberOfLines={1} adjustsFontSizeToFit>
                {localizeNum(habitDetail.currentStreak)}
              </LumetraText>
              <StreakPicture streak={habitDetail.currentStreak} size="large" />
            </View>
            <LumetraText variant="body3Medium" color={getColor('globalUiCoolGray500')}>
              {localize('habitStreakSheet_currentStreakCard_timesInaRow_text')}
            </LumetraText>
          </View>
        </Card>
      </View>
      <View style={styles.column}>
        {counter('habitStreakSheet_longestStreakCard_text', habitDetail.bestStreak, StickerType.Clock)}
        {counter(
          'habitStreakSheet_totalCompletedCard_text',
          habitDetail.totalCompleted,
          StickerType.Checkmark,
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', gap: scaleWidth(8) },
  column: { flex: 1, gap: scaleWidth(8) },
  card: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: scaleWidth(2),
    padding: scaleWidth(12),
    borderRadius: scaleWidth(16),
  },
  value: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(6) },
});
