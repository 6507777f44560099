import { GOAL_UNITS, GoalUnits } from '@orlenta/contract';
import {
  type LumetraModalRef,
  scaleHeight,
  scaleWidth,
  useLocalization,
  WheelPicker,
} from '@orlenta/lumetra';
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  DEFAULT_GOAL_AMOUNT,
  DEFAULT_GOAL_UNIT,
  getDefaultUnitValue,
  getGoalNumberPickerData,
  GoalUnitLocalizationKey,
} from '#/services/habits/records';

import { DetailSheet } from '../DetailSheet/DetailSheet';
import type { SelectionSheetProps } from '../DetailSheet/useDetailSheet';
import { NothingSet } from '../DetailSheet/NothingSet';
import { SteadyRoom } from '../DetailSheet/SteadyRoom';
import { SwitchRow } from '../DetailSheet/SwitchRow';
import type { GoalSelectionData } from './GoalSelectionData';

const NO_GOAL: GoalSelectionData = { goalUnit: null, goalAmount: null };

interface GoalBottomSheetProps extends SelectionSheetProps<GoalSelectionData> {
  goalModalRef: Ref<LumetraModalRef>;
}

/** Picks the amount and the unit of a habit's goal. */
export function GoalBottomSheet({ goalModalRef, data, onApplyButton }: GoalBottomSheetProps) {
  const { localize, localizeNum } = useLocalization();
  const [goal, setGoal] = useState(data);
  const [isActive, setIsActive] = useState(data.goalUnit !== null && data.goalAmount !== null);
  const { goalUnit, goalAmount } = goal;
  const unit = GOAL_UNITS[goalUnit ?? DEFAULT_GOAL_UNIT] ?? GoalUnits.Minute;

  const pick = (picked: GoalSelectionData) => {
    // A wheel that still turns when the goal is switched off reports afterwards.
    if (isActive) setGoal(picked);
  };

  const toggle = () => {
    setIsActive(!isActive);
    setGoal(
      isActive
        ? NO_GOAL
        : {
            goalUnit: data.goalUnit ?? DEFAULT_GOAL_UNIT,
            goalAmount: data.goalAmount ?? DEFAULT_GOAL_AMOUNT,
          },
    );
  };

  return (
    <DetailSheet
      modalRef={goalModalRef}
      title={localize('editGoalSheet_title_text')}
      onApply={() => onApplyButton(goal)}
    >
      <SwitchRow
        label={localize('editGoalSheet_goalToggle_description_text')}
        isActive={isActive}
        onPress={toggle}
      />
      <SteadyRoom
        isHighestShown={isActive}
        highest={
          <View style={styles.wheels}>
            <WheelPicker
              id="goal-amount-picker"
              accessibilityLabel={localize('editGoalSheet_title_text')}
              data={getGoalNumberPickerData(unit, localizeNum)}
              value={goalAmount ?? DEFAULT_GOAL_AMOUNT}
              onValueChange={(amount) => pick({ ...goal, goalAmount: amount })}
            />
            <WheelPicker
              id="goal-unit-picker"
              accessibilityLabel={localize('editGoalSheet_goalToggle_description_text')}
              data={GOAL_UNITS.map((value) => ({
                value,
                label: localize(GoalUnitLocalizationKey[value], ['']).trim(),
              }))}
              value={unit}
              onValueChange={(value, index) =>
                pick({ goalUnit: index, goalAmount: getDefaultUnitValue(value) })
              }
            />
          </View>
        }
      >
        <NothingSet
          emoji="objectsAndSymbolsDirectHit"
          text={localize('habitScreen_banner_goal_choice_any_text')}
        />
      </SteadyRoom>
    </DetailSheet>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', gap: scaleWidth(8), marginVertical: scaleHeight(8) },
});
