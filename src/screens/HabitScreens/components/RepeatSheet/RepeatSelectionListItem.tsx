import { type CalendarDay, HabitRepeatFrequency } from '@orlenta/contract';
import { useDateFormatter, useLocalization } from '@orlenta/lumetra';

import { REPEAT_FREQUENCY_KEYS, REPEAT_FREQUENCY_KEYS_WITH_UNTIL } from '#/services/habits/records';

import { HabitSelectionListItem } from '../DetailSheet/HabitSelectionListItem';
import { useDetailSheet } from '../DetailSheet/useDetailSheet';
import { RepeatBottomSheet } from './RepeatBottomSheet';
import type { RepeatSelectionData } from './RepeatSelectionData';

interface RepeatSelectionListItemProps {
  data: RepeatSelectionData;
  /** The first day of the habit if it repeats. */
  firstDay: CalendarDay;
  onApplyPress: (repeat: RepeatSelectionData) => void;
}

export function RepeatSelectionListItem({ data, firstDay, onApplyPress }: RepeatSelectionListItemProps) {
  const { modalRef, open, apply } = useDetailSheet(onApplyPress);
  const { localize } = useLocalization();
  const { formatDate } = useDateFormatter();
  const { repeatFrequency, endDate } = data;

  const getLabel = () => {
    if (repeatFrequency === HabitRepeatFrequency.None) {
      return localize('habitScreen_banner_repeat_choice_noRepeat_text');
    }
    return endDate
      ? localize(REPEAT_FREQUENCY_KEYS_WITH_UNTIL[repeatFrequency], [formatDate(endDate, 'dateFormat13')])
      : localize(REPEAT_FREQUENCY_KEYS[repeatFrequency]);
  };

  return (
    <>
      <HabitSelectionListItem
        title={localize('habitScreen_banner_repeat_text')}
        selectedValue={getLabel()}
        onPress={open}
      />
      <RepeatBottomSheet repeatModalRef={modalRef} firstDay={firstDay} data={data} onApplyButton={apply} />
    </>
  );
}
