import type { Habit, HabitPreset } from '@orlenta/contract';

import type { ScreenName } from '#/constants/AppConstantsIndex';

import { lazyScreen } from '../lazyScreen';

declare module '#/navigation/RouteParams' {
  interface RouteParams {
    HABIT_SELECTION: { selectedDate?: string };
    ADD_HABIT: { selectedPresetData: HabitPreset; selectedDate?: string };
    CUSTOM_HABIT: { selectedDate?: string };
    EDIT_HABIT: {
      habitId: string;
      referrerScreen?: ScreenName;
      /** Without effect: the editor always loads the newest plan. */
      getDataWithDate?: boolean;
    };
    EDIT_ROUTINE_HABIT: { routineHabitItemData: Habit };
  }
}

const habitScreens = () => import('./index');

export const AddHabitScreen = lazyScreen(habitScreens, 'AddHabitScreen');
export const CustomHabitScreen = lazyScreen(habitScreens, 'CustomHabitScreen');
export const EditHabitScreen = lazyScreen(habitScreens, 'EditHabitScreen');
export const EditRoutineHabitScreen = lazyScreen(habitScreens, 'EditRoutineHabitScreen');
export const HabitSelectionScreen = lazyScreen(habitScreens, 'HabitSelectionScreen');
