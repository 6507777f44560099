import type { HabitItem } from '@orlenta/contract';
import { LumetraEmojis } from '@orlenta/lumetra';
import { imageUriOf, type WidgetHabitItem } from '@orlenta/platform';

export const toWidgetItem = (habit: HabitItem): WidgetHabitItem => ({
  id: habit.id,
  isCompleted: habit.isCompleted,
  title: habit.title,
  primaryColor: habit.primaryColor,
  secondaryColor: habit.secondaryColor,
  startTimeSeconds: habit.startTimeSeconds ?? 0,
  iconUrl: imageUriOf(LumetraEmojis[habit.symbol] ?? LumetraEmojis.sparkles!),
});
