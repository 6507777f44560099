import { HeaderFade } from '@orlenta/lumetra';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BottomUpList } from '#/components/BottomUpList';
import { MonthHeader } from '#/components/ScrollableCalendar';
import { MONTH_HEADER_HEIGHT } from '#/components/ScrollableCalendar/monthTables';
import { useHasJustChanged, useTypedLumetraTheme } from '#/hooks';
import type { JournalDay, JournalMonthSection } from '#/services/journal/queries';
import { LoggingType } from '#/services/journal/reflection';

import { DateHeader } from './DateHeader';
import { JournalGrid } from './JournalGrid';
import { closestDay, DAY_MARGIN, GRID_MARGIN, heightThrough, journalRows } from './journalRows';

interface JournalListProps {
  /** At least one day. */
  sections: JournalMonthSection[];
  /** The day to open on; today by default. */
  date?: Date;
  visibleHeight: number;
  isLoadingMore: boolean;
  onReachedTop: () => void;
  onReflectionCardPress: (day: JournalDay, type: LoggingType) => void;
}

export function JournalList({
  sections,
  date,
  visibleHeight,
  isLoadingMore,
  onReachedTop,
  onReflectionCardPress,
}: JournalListProps) {
  const rows = journalRows(sections);
  const [isDayOnTop, setIsDayOnTop] = useState(false);
  const background = useTypedLumetraTheme().themeValueProvider.getColor('globalUiOpacityWhite');
  const [opening] = useState(() => ({
    oldestDay: sections[0]!.data[0]!.date,
    shownDay: closestDay(sections, date ?? new Date())!.date,
  }));
  const shownHeight = heightThrough(rows, opening.oldestDay);
  // A reload can add or remove a day, and then others move. Older months move nothing.
  const haveMoved = useHasJustChanged(shownHeight);
  // A short journal starts at the top edge. The space stays when older months arrive, so that nothing moves.
  const bottomSpace = Math.max(0, visibleHeight - MONTH_HEADER_HEIGHT - shownHeight);

  return (
    <View style={styles.list}>
      <BottomUpList
        data={rows}
        keyExtractor={({ key }) => key}
        getHeight={({ height }) => height}
        renderItem={(row) =>
          'day' in row ? (
            <View style={{ pointerEvents: haveMoved ? 'none' : 'auto' }}>
              <Day day={row.day} onCardPress={onReflectionCardPress} />
            </View>
          ) : (
            <MonthHeader {...row.month} />
          )
        }
        initialOffset={Math.max(0, heightThrough(rows, opening.shownDay) - visibleHeight)}
        bottomSpace={bottomSpace}
        isLoadingMore={isLoadingMore}
        onReachedTop={onReachedTop}
        onTopRowChange={(row) => setIsDayOnTop('day' in row)}
      />
      {/* A month's picture reaches up to the screen's header. */}
      <View style={styles.top}>{isDayOnTop && <HeaderFade color={background} />}</View>
    </View>
  );
}

function Day({
  day,
  onCardPress,
}: {
  day: JournalDay;
  onCardPress: JournalListProps['onReflectionCardPress'];
}) {
  return (
    <View style={styles.day}>
      <DateHeader
        date={day.date}
        completedItemCount={day.completedItemCount}
        totalHabitCountForDay={day.totalHabitCountForDay}
        hasLogData={day.loggingItems.length > 0}
      />
      <JournalGrid
        data={day}
        onMoodCardPress={() => onCardPress(day, LoggingType.Mood)}
        onFeelingCardPress={() => onCardPress(day, LoggingType.Feeling)}
        onInfluencedFeelingCardPress={() => onCardPress(day, LoggingType.FeelingInfluencer)}
        onNoteCardPress={() => onCardPress(day, LoggingType.Note)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  top: { position: 'absolute', top: 0, start: 0, end: 0, pointerEvents: 'none' },
  day: { paddingVertical: DAY_MARGIN, gap: GRID_MARGIN },
});
