import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useDayjs } from '../../../localization/useDayjs';
import { LumetraText } from '../../../primitives';
import { useLocalization } from '../../../provider';
import { scaleHeight, scaleWidth } from '../../../scaling';
import { capitalized } from '../../../utilities/capitalized';
import { LumetraDivider } from '../../divider';
import type { CalendarMonthData } from './generateCalendar';

export const CALENDAR_MONTH_CONTAINER_HEIGHT = scaleHeight(622);
export const CALENDAR_SIDE_SPACE = scaleWidth(12.5);

interface CalendarMonthItemProps {
  item: CalendarMonthData;
  /** Called for the days of this month only. Without it a cell shows its day of the month. */
  renderDay?: (date: Date) => ReactNode;
}

export function CalendarMonthItem({ item, renderDay }: CalendarMonthItemProps) {
  const dayjs = useDayjs();
  const { localizeNum, languageTag } = useLocalization();
  const renderNumber = (date: Date) => (
    <LumetraText variant="body2Regular" alignSelf="center">
      {localizeNum(date.getDate())}
    </LumetraText>
  );
  return (
    <View style={styles.month}>
      <LumetraText
        variant="body2Medium"
        alignSelf="center"
        margin={{ top: scaleHeight(24), bottom: scaleHeight(8) }}
      >
        {capitalized(localizeNum(dayjs(item.month).format('MMMM YYYY')), languageTag)}
      </LumetraText>
      {item.weeks.map(({ days }, week) => (
        <Fragment key={week}>
          <LumetraDivider />
          <View style={styles.week}>
            {days.map((date, day) => (
              <View key={day} style={styles.day}>
                {date.getMonth() === item.monthNumber && (renderDay ?? renderNumber)(date)}
              </View>
            ))}
          </View>
        </Fragment>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  month: { height: CALENDAR_MONTH_CONTAINER_HEIGHT },
  week: { flex: 1, flexDirection: 'row', paddingHorizontal: CALENDAR_SIDE_SPACE },
  day: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
