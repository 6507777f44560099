import type { ILocalizationService } from '@orlenta/lumetra';
import { loadFonts } from '@orlenta/platform';
import { useEffect, useState } from 'react';

import { useService } from '#/services/serviceLocator';

/** Whether text can be drawn in its own face. Turns true also when a face cannot be had. */
export function useFonts(): boolean {
  const localizationService = useService<ILocalizationService>('ILocalizationService');
  const [areLoaded, setAreLoaded] = useState(false);
  useEffect(() => {
    void loadFonts(localizationService.getLanguage()).then(() => setAreLoaded(true));
  }, [localizationService]);
  return areLoaded;
}
