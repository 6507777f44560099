import { useShallow } from 'zustand/react/shallow';

import { useService } from '#/services/serviceLocator';
import { useMotivationStore } from '#/stores';

/** The keys of the day's quotes, at least one. */
export function useDailyQuotes() {
  const motivation = useService('IMotivationService');
  return useMotivationStore(useShallow(() => motivation.getMotivationCarouselData()));
}
