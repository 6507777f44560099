import { type LumetraModalRef, useLocalization } from '@orlenta/lumetra';
import { useRef } from 'react';
import { Keyboard } from 'react-native';

import { getGoalText } from '#/services/habits/records';

import { HabitSelectionListItem } from '../HabitScreenBody/HabitSelectionListItem';
import { GoalBottomSheet } from './GoalBottomSheet';
import type { GoalSelectionData } from './GoalSelectionData';

interface GoalSelectionListItemProps {
  data: GoalSelectionData;
  onApplyPress: (goal: GoalSelectionData) => void;
}

export function GoalSelectionListItem({ data, onApplyPress }: GoalSelectionListItemProps) {
  const localization = useLocalization();
  const modal = useRef<LumetraModalRef>(null);
  return (
    <>
      <HabitSelectionListItem
        title={localization.localize('habitScreen_banner_goal_text')}
        selectedValue={
          getGoalText(data, localization) ?? localization.localize('habitScreen_banner_goal_choice_any_text')
        }
        onPress={() => {
          Keyboard.dismiss();
          modal.current?.show();
        }}
      />
      <GoalBottomSheet
        goalModalRef={modal}
        data={data}
        onApplyButton={(goal) => {
          onApplyPress(goal);
          modal.current?.hide();
        }}
      />
    </>
  );
}
