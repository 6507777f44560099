import { useLocalization } from '@orlenta/lumetra';

import { getGoalText } from '#/services/habits/records';

import { DetailRow } from '../DetailSheet/DetailRow';
import { GoalBottomSheet } from './GoalBottomSheet';
import type { GoalSelectionData } from './GoalSelectionData';

interface GoalSelectionListItemProps {
  data: GoalSelectionData;
  onApplyPress: (goal: GoalSelectionData) => void;
}

export function GoalSelectionListItem(props: GoalSelectionListItemProps) {
  const localization = useLocalization();
  const { localize } = localization;
  return (
    <DetailRow
      {...props}
      title={localize('habitScreen_banner_goal_text')}
      value={getGoalText(props.data, localization) ?? localize('habitScreen_banner_goal_choice_any_text')}
      Sheet={GoalBottomSheet}
    />
  );
}
