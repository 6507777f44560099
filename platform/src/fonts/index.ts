import Almarai_400Regular from '@expo-google-fonts/almarai/400Regular/Almarai_400Regular.ttf';
import Almarai_700Bold from '@expo-google-fonts/almarai/700Bold/Almarai_700Bold.ttf';
import Inter_400Regular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf';
import Inter_500Medium from '@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf';
import Inter_500Medium_Italic from '@expo-google-fonts/inter/500Medium_Italic/Inter_500Medium_Italic.ttf';
import Inter_600SemiBold from '@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf';
import Inter_700Bold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf';
import Inter_800ExtraBold_Italic from '@expo-google-fonts/inter/800ExtraBold_Italic/Inter_800ExtraBold_Italic.ttf';
import { loadAsync } from 'expo-font';

import type { FontFace } from './types';

/**
 * Resolves when the fonts for this language have loaded. Never rejects: a missing font falls back to the system font.
 */
export async function loadFonts(_languageTag: string): Promise<void> {
  try {
    await loadAsync({
      'Inter-Regular': Inter_400Regular,
      'Inter-Medium': Inter_500Medium,
      'Inter-MediumItalic': Inter_500Medium_Italic,
      'Inter-SemiBold': Inter_600SemiBold,
      'Inter-Bold': Inter_700Bold,
      'Inter-ExtraBoldItalic': Inter_800ExtraBold_Italic,
      'Almarai-Regular': Almarai_400Regular,
      'Almarai-Bold': Almarai_700Bold,
    });
  } catch {
    // Fall back to the system font.
  }
}

/**
 * The style that draws a face of the theme. On phones each face is a font of its own, registered as normal and upright:
 * with a bold weight beside its name, Android looks for a bold variant, finds none and takes the system's font. Inter
 * covers Cyrillic; for Hebrew and Japanese, phones fall back to a system font.
 */
export const fontFace: FontFace = (face) => ({ ...face, fontWeight: undefined, fontStyle: undefined });
