import {
  IcChart,
  LumetraEmojiIcon,
  LumetraEmojis,
  LumetraText,
  scaleHeight,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';

import { type DayCounts, successRate } from './dayResult';
import { HabitRateChart } from './HabitRateChart';

export function DailyStats({ doneCount, totalCount }: DayCounts) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localize, localizeNum, languageTag } = useLocalization();
  const rate = Math.round(successRate({ doneCount, totalCount }));
  return (
    <View style={styles.stats}>
      <View style={styles.spread}>
        <View accessible role="heading" aria-level={3}>
          <LumetraText variant="headline3">{localize('habitSheet_dailyStatsSection_title_text')}</LumetraText>
        </View>
        <IcChart size="small" />
      </View>
      <View style={[styles.gauge, { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') }]}>
        <HabitRateChart doneCount={doneCount} totalCount={totalCount} />
        <View accessible style={[styles.rate, languageTag === 'ru' && styles.labelFirst]}>
          <LumetraText variant="hero" alignSelf="center">
            {localize('habitSheet_progress_percentage_text', [localizeNum(rate)])}
          </LumetraText>
          <LumetraText variant="body2Regular" alignSelf="center" textAlign="center">
            {localize('habitSheet_progress_successRate_text')}
          </LumetraText>
        </View>
      </View>
      <View style={styles.counts}>
        <CountBox
          label={localize('habitSheet_dailyStatsSection_committedHabit_text')}
          emoji="peopleAndActivityWriting"
          count={totalCount}
        />
        <CountBox
          label={localize('habitSheet_dailyStatsSection_completed_text')}
          emoji="objectsAndSymbolsCheckMark1"
          count={doneCount}
        />
      </View>
    </View>
  );
}

function CountBox({ label, emoji, count }: { label: string; emoji: string; count: number }) {
  const { themeValueProvider } = useTypedLumetraTheme();
  const { localizeNum } = useLocalization();
  return (
    <View
      accessible
      style={[styles.box, { backgroundColor: themeValueProvider.getColor('globalUiOpacityWhite') }]}
    >
      <View style={styles.spread}>
        <LumetraText
          variant="body2Regular"
          alignSelf="center"
          flexShrink={1}
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {label}
        </LumetraText>
        <LumetraEmojiIcon emoji={LumetraEmojis[emoji]} />
      </View>
      <LumetraText variant="headline3">{localizeNum(count)}</LumetraText>
    </View>
  );
}

const styles = StyleSheet.create({
  stats: { gap: scaleWidth(12), marginTop: scaleHeight(24), marginHorizontal: scaleWidth(16) },
  spread: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: scaleWidth(4) },
  gauge: { alignItems: 'center', borderRadius: scaleWidth(16) },
  rate: { position: 'absolute', bottom: scaleWidth(20), maxWidth: scaleWidth(220) },
  labelFirst: { flexDirection: 'column-reverse' },
  counts: { flexDirection: 'row', gap: scaleWidth(12) },
  box: { flex: 1, gap: scaleHeight(4), padding: scaleWidth(16), borderRadius: scaleWidth(16) },
});
