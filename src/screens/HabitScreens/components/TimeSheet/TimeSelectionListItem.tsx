import { useLocalization } from '@orlenta/lumetra';

import { HabitSelectionListItem } from '../DetailSheet/HabitSelectionListItem';
import { useDetailSheet } from '../DetailSheet/useDetailSheet';
import { TimeBottomSheet } from './TimeBottomSheet';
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
      <TimeBottomSheet timeModalRef={modalRef} data={data} onApplyButton={apply} />
    </>
  );
}
