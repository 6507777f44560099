import { SCREEN_HEIGHT, SCREEN_WIDTH, useControlName } from '@orlenta/lumetra';
import { LottieAnimation } from '@orlenta/platform';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppAnimations } from '#/assets/animations/AppAnimations';
import { mirroredInRtl } from '#/components/mirroredInRtl';
import { RetryView } from '#/components/QueryStates';
import { Screens } from '#/constants/AppConstantsIndex';
import type { QelNavigation } from '#/hooks';

import { EmptyJournal } from './EmptyJournal';
import { JournalList } from './JournalList';
import { ReflectionSheets, type ReflectionSheetsRef } from './sheets/ReflectionSheets';
import { useJournal } from './useJournal';

interface JournalTabProps {
  /** The day to open on; today by default. Read once. */
  date?: Date;
  rnavigation: QelNavigation;
}

/** The completed habits and the reflections, day by day, the newest at the bottom. */
export function JournalTab({ date, rnavigation }: JournalTabProps) {
  const nameOf = useControlName();
  const { sections, hasNoHabits, hasFailed, errorMessage, isLoadingMore, retry, loadMore } = useJournal(date);
  const sheets = useRef<ReflectionSheetsRef>(null);
  // An estimate; the layout arrives before the first answer does.
  const [height, setHeight] = useState(SCREEN_HEIGHT * 0.75);

  return (
    <View
      style={styles.tab}
      // In a browser a hidden screen has no height.
      onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setHeight(layout.height)}
    >
      {!sections && hasFailed && <RetryView text={errorMessage} onRetry={retry} style={styles.tab} />}
      {!sections && !hasFailed && (
        <View accessible role="progressbar" aria-label={nameOf('loading')}>
          <LottieAnimation
            autoPlay
            loop
            source={AppAnimations.journalScreenSkeleton}
            style={[styles.skeleton, mirroredInRtl]}
          />
        </View>
      )}
      {sections?.length === 0 && (
        <EmptyJournal
          hasNoHabits={hasNoHabits}
          onAddHabit={() =>
            rnavigation.navigate(Screens.HABIT_SELECTION, { selectedDate: new Date().toISOString() })
          }
        />
      )}
      {sections && sections.length > 0 && (
        <JournalList
          sections={sections}
          date={date}
          visibleHeight={height}
          isLoadingMore={isLoadingMore}
          onReachedTop={loadMore}
          onReflectionCardPress={(day, type) => sheets.current?.show(day, type)}
        />
      )}
      <ReflectionSheets
        ref={sheets}
        onEdit={(logData) => rnavigation.navigate(Screens.TODAY_MOOD_SCREEN, { logData })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, overflow: 'hidden' },
  skeleton: { width: SCREEN_WIDTH, aspectRatio: 375 / 864 },
});
