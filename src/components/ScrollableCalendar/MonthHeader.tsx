import { LumetraText, scaleWidth, useDayjs, useLocalization } from '@orlenta/lumetra';
import { StyleSheet, View } from 'react-native';

import type { CalendarMonth } from '#/stores';

import { mirroredInRtl } from '../mirroredInRtl';
import { MONTH_IMAGE } from './monthImages';
import { getMonthKey, MONTH_HEADER_HEIGHT } from './monthTables';

/** A month's name and year over its picture. */
export function MonthHeader({ month, year }: CalendarMonth) {
  const { localizeNum } = useLocalization();
  const dayjs = useDayjs();
  const Picture = MONTH_IMAGE[month]!;
  return (
    <View style={styles.header}>
      <View aria-hidden style={[StyleSheet.absoluteFill, mirroredInRtl]}>
        <Picture width="100%" height="100%" />
      </View>
      <View accessible role="heading" aria-level={2} style={styles.title}>
        <LumetraText variant="body1SemiBold">{`${getMonthKey(dayjs)[month]} ${localizeNum(year)}`}</LumetraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: MONTH_HEADER_HEIGHT, justifyContent: 'center' },
  title: { marginStart: scaleWidth(24) },
});
