import { GOAL_UNITS, GoalUnits, type Habit } from '@orlenta/contract';
import type { ILocalizationService, LocalizationKey } from '@orlenta/lumetra';

import { localizeCount } from '#/localization/localizeCount';

/** "{0}" is the amount. */
export const GoalUnitLocalizationKey: Record<GoalUnits, LocalizationKey> = {
  [GoalUnits.Liter]: 'editGoalSheet_picker_litre_text',
  [GoalUnits.Mile]: 'editGoalSheet_picker_mile_text',
  [GoalUnits.Piece]: 'editGoalSheet_picker_piece_text',
  [GoalUnits.Minute]: 'editGoalSheet_picker_minute_text',
  [GoalUnits.Hour]: 'editGoalSheet_picker_hour_text',
  [GoalUnits.Glass]: 'editGoalSheet_picker_glass_text',
  [GoalUnits.Milliliter]: 'editGoalSheet_picker_ml_text',
  [GoalUnits.Kilogram]: 'editGoalSheet_picker_kg_text',
  [GoalUnits.Gram]: 'editGoalSheet_picker_g_text',
  [GoalUnits.Pound]: 'editGoalSheet_picker_lb_text',
  [GoalUnits.Ounce]: 'editGoalSheet_picker_oz_text',
  [GoalUnits.Kilometer]: 'editGoalSheet_picker_km_text',
};

interface Amounts {
  max: number;
  default: number;
  /** 1 when absent. */
  step?: number;
}

const AMOUNTS: Record<GoalUnits, Amounts> = {
  [GoalUnits.Liter]: { max: 30, default: 1 },
  [GoalUnits.Mile]: { max: 400, default: 1 },
  [GoalUnits.Piece]: { max: 30, default: 1 },
  [GoalUnits.Minute]: { max: 59, default: 30 },
  [GoalUnits.Hour]: { max: 400, default: 1 },
  [GoalUnits.Glass]: { max: 400, default: 8 },
  [GoalUnits.Milliliter]: { max: 10_000, default: 100, step: 100 },
  [GoalUnits.Kilogram]: { max: 10, default: 1 },
  [GoalUnits.Gram]: { max: 10_000, default: 100, step: 100 },
  [GoalUnits.Pound]: { max: 30, default: 1 },
  [GoalUnits.Ounce]: { max: 100, default: 1 },
  [GoalUnits.Kilometer]: { max: 400, default: 1 },
};

export const getDefaultUnitValue = (unit: GoalUnits): number => AMOUNTS[unit].default;

/** What the goal sheet offers to a habit without a goal. */
export const DEFAULT_GOAL_UNIT = GOAL_UNITS.indexOf(GoalUnits.Minute);
export const DEFAULT_GOAL_AMOUNT = getDefaultUnitValue(GoalUnits.Minute);

/** The rows of the amount wheel: 1, 2, 3, …, and for the small units 1, 100, 200, … */
export function getGoalNumberPickerData(
  unit: GoalUnits,
  formatNumber: (value: number) => string,
): { label: string; value: number }[] {
  const { max, step = 1 } = AMOUNTS[unit];
  const steps = Array.from({ length: max / step }, (_, index) => (index + 1) * step);
  const values = step === 1 ? steps : [1, ...steps];
  return values.map((value) => ({ label: formatNumber(value), value }));
}

/** "8 glass", or nothing for a habit without a goal. */
export function getGoalText(
  { goalUnit, goalAmount }: Partial<Pick<Habit, 'goalUnit' | 'goalAmount'>>,
  localization: Pick<ILocalizationService, 'localize' | 'localizeNum'>,
): string | undefined {
  if (goalUnit === null || typeof goalAmount !== 'number') return undefined;
  const unit = GOAL_UNITS[goalUnit ?? 0];
  return unit && localizeCount(GoalUnitLocalizationKey[unit], goalAmount, localization);
}
