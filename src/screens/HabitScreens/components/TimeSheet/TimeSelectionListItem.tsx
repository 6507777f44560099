import { useLocalization } from '@orlenta/lumetra';

import { HabitSelectionListItem } from '../DetailSheet/HabitSelectionListItem';
import { useDetailSheet } from '../DetailSheet/useDetailSheet';
import { TimeBottomSheet } from './TimeBottomSheet';
import { dateAt, secondsOfDay } from './timeOfDay';
import type { TimeSelectionData } from './TimeSelectionData';
import { useTimeText } from './useTimeText';

interface TimeSelectionListItemProps {
  data: TimeSelectionData;
  onApplyPress: (time: TimeSelectionData) => void;
}

export function TimeSelectionListItem({ data, onApplyPress }: TimeSelectionListItemProps) {
  const { modalRef, open, apply } = useDetailSheet(onApplyPress);
  const timeText = useTimeText(data);
  const { localize } = useLocalization();
  return (
    <>
      <HabitSelectionListItem
        title={localize('habitScreen_banner_time_text')}
        selectedValue={timeText}
        onPress={open}
      />
      <TimeBottomSheet
        timeModalRef={modalRef}
        isActive={data.startTimeSeconds !== null}
        // A stored 0 (midnight) means that no time is set.
        initialStartDate={dateAt(data.startTimeSeconds || null)}
        initialEndDate={dateAt(data.endTimeSeconds || null)}
        onApplyButton={(start, end, tab) =>
          apply({
            startTimeSeconds: start ? secondsOfDay(start) : null,
            endTimeSeconds: end ? secondsOfDay(end) : null,
            timeBottomSheetType: tab,
          })
        }
      />
    </>
  );
}
