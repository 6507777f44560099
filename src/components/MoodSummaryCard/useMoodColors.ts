import { useTypedLumetraTheme } from '#/hooks';
import type { MoodType } from '#/services/journal/reflection';

import { moodColor, moodLightColor } from './moods';

/** The background and the accent of a mood; neutral ones without a mood. */
export function useMoodColors(mood: MoodType | undefined): { light: string; accent: string } {
  const { getColor } = useTypedLumetraTheme().themeValueProvider;
  return {
    light: getColor(mood === undefined ? 'globalUiCoolGray25' : moodLightColor[mood]),
    accent: getColor(mood === undefined ? 'globalUiCoolGray400' : moodColor[mood]),
  };
}
