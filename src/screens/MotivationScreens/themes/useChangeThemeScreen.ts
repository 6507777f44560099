import { useEffect, useEffectEvent, useState } from 'react';

import type { MotivationTheme } from '#/config/AppConfigIndex';
import { Events } from '#/constants/events';
import { useQelNavigation } from '#/hooks';
import { logEvent } from '#/services/events/logEvent';
import { useService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';

const PRELOAD_TIMEOUT_MS = 3000;
const SAVE_MS = 1000;

export function useChangeThemeScreen() {
  const navigation = useQelNavigation();
  const motivation = useService('IMotivationService');
  const themes = motivation.getMotivationConfig().themeImageData;
  const [selectedId, setSelectedId] = useState(() => useMotivationStore.getState().selectedItem.id);
  const [isPreloading, setIsPreloading] = useState(true);
  const [isSaving, setIsSaving] = useState(false);

  // A picture that fails or takes long must not hold back the others.
  useEffect(() => {
    const showGrid = () => setIsPreloading(false);
    motivation.cacheThemeImages().then(showGrid, showGrid);
    const timer = setTimeout(showGrid, PRELOAD_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [motivation]);

  const finishSaving = useEffectEvent(() => {
    setIsSaving(false);
    navigation.goBack();
  });
  useEffect(() => {
    if (!isSaving) return;
    const timer = setTimeout(finishSaving, SAVE_MS);
    return () => clearTimeout(timer);
  }, [isSaving]);

  return {
    themes,
    selectedId,
    isPreloading,
    isSaving,
    select: ({ id }: MotivationTheme) => {
      if (!isSaving) setSelectedId(id);
    },
    save: () => {
      const theme = themes.find(({ id }) => id === selectedId);
      if (!theme || isSaving) return;
      motivation.setSelectedMotivationTheme(theme);
      logEvent(Events.CHANGE_MOTIVATION_THEME, { themeId: theme.id });
      setIsSaving(true);
    },
    close: () => {
      if (!isSaving) navigation.goBack();
    },
  };
}
