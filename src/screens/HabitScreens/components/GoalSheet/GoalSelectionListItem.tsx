import { useLocalization } from '@orlenta/lumetra';

import { getGoalText } from '#/services/habits/records';

import { HabitSelectionListItem } from '../DetailSheet/HabitSelectionListItem';
import { useDetailSheet } from '../DetailSheet/useDetailSheet';
import { GoalBottomSheet } from './GoalBottomSheet';
import type { GoalSelectionData } from './GoalSelectionData';

interface GoalSelectionListItemProps {
  data: GoalSelectionData;
  onApplyPress: (goal: GoalSelectionData) => void;
}

export function GoalSelectionListItem({ data, onApplyPress }: GoalSelectionListItemProps) {
  const { modalRef, open, apply } = useDetailSheet(onApplyPress);
  const localization = useLocalization();
  const { localize } = localization;
  return (
    <>
      <HabitSelectionListItem
        title={localize('habitScreen_banner_goal_text')}
        selectedValue={getGoalText(data, localization) ?? localize('habitScreen_banner_goal_choice_any_text')}
        onPress={open}
      />
      <GoalBottomSheet goalModalRef={modalRef} data={data} onApplyButton={apply} />
    </>
  );
}
