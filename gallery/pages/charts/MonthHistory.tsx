/*
 * Shows a calendar chart with one noted day and a button that extends it into the past. The button
 * only moves minimumDate back; the records stay the same.
 */
import {
  LumetraButton,
  LumetraRegularCalendarChart,
  LumetraText,
  scaleWidth,
  useLocalization,
} from '@orlenta/lumetra';
import dayjs from 'dayjs';
import { useState } from 'react';

/**
 * Stored as a UTC instant, so its ISO text can name another day: 23:30 on the 5th at UTC-5 reads
 * 04:30 on the 6th. Going through dayjs(day.date) returns it to local time, and so to the 5th.
 */
const lateOnTheFifth = () => [{ date: dayjs().date(5).hour(23).minute(30).toISOString(), note: 'Read' }];

export default function MonthHistory() {
  const { localizeNum } = useLocalization();
  // The function is passed uncalled, so it runs once on mount and the array keeps its identity
  // between renders.
  const [records] = useState(lateOnTheFifth);
  const [minimumDate, setMinimumDate] = useState(() => new Date());
  // A day with a record is recognised by its note property, which selects the bold style and adds
  // a second line. The button counts four months back from today, not from the current minimum, so
  // pressing it again in the same month changes nothing visible: on 15 June it gives the end of
  // February.
  return (
    <LumetraRegularCalendarChart
      minimumDate={minimumDate}
      data={records}
      renderDay={(day) => (
        <LumetraText
          variant={'note' in day ? 'body2Bold' : 'body2Regular'}
          alignSelf="center"
          textAlign="center"
        >
          {localizeNum(dayjs(day.date).date()) + ('note' in day ? `\n${day.note}` : '')}
        </LumetraText>
      )}
      renderLegend={() => (
        <LumetraButton
          title="Load the history"
          size="small"
          margin={{ horizontal: scaleWidth(16), bottom: scaleWidth(8) }}
          onPress={() => setMinimumDate(dayjs().subtract(4, 'month').endOf('month').toDate())}
        />
      )}
    />
  );
}
