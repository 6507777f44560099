import { IcCheckBold, LumetraText, scaleWidth, useDayjs, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import { useTypedLumetraTheme } from '#/hooks';
import type { JournalDay } from '#/services/journal/queries';

import { DATE_HEADER_HEIGHT } from './journalRows';

interface DateHeaderProps extends Pick<JournalDay, 'date' | 'completedItemCount' | 'totalHabitCountForDay'> {
  hasLogData: boolean;
}

/** The day, and how many of its habits were done. */
export function DateHeader({ date, completedItemCount, totalHabitCountForDay, hasLogData }: DateHeaderProps) {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  const { localize, localizeNum } = useLocalization();
  const day = useDayjs()(date);
  const isAllDone = completedItemCount === totalHabitCountForDay;
  const color = getColor(isAllDone ? 'habitGreen100' : 'globalUiCoolGray300');
  const badgeColor = getColor(isAllDone ? 'habitGreen20' : 'globalUiCoolGray25');
  const counts = [localizeNum(completedItemCount), localizeNum(totalHabitCountForDay)];

  return (
    <View style={styles.header}>
      <View accessible role="heading" aria-level={3} style={styles.date}>
        <LumetraText variant="hero" alignSelf="baseline" limitLargeScaling>
          {localizeNum(day.date())}
        </LumetraText>
        <LumetraText variant="body2Medium" alignSelf="baseline" color={getColor('globalUiCoolGray400')}>
          {day.format('dddd')}
        </LumetraText>
      </View>
      {(totalHabitCountForDay > 0 || !hasLogData) && (
        <View style={styles.tally}>
          <LumetraText variant="overlineBold" alignSelf="center" color={color}>
            {isAllDone
              ? localize('journalScreen_taskList_allDone_text_UC')
              : localize('calendarScreen_taskList_completion_text_UC', counts)}
          </LumetraText>
          <View style={[styles.badge, { backgroundColor: badgeColor }]}>
            <IcCheckBold width={scaleWidth(16)} height={scaleWidth(16)} color={color} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    height: DATE_HEADER_HEIGHT,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: scaleWidth(24),
  },
  date: { flexDirection: 'row', alignItems: 'baseline', gap: scaleWidth(8) },
  tally: { flexDirection: 'row', alignItems: 'center', gap: scaleWidth(8), marginTop: scaleWidth(18) },
  badge: { padding: scaleWidth(4), borderRadius: scaleWidth(12) },
});
