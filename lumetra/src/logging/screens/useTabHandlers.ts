import { useEffect, useEffectEvent } from 'react';

import { useAllServices } from '../../container';
import type { LumetraLoggingId } from '../data/LumetraLoggingId';

/** The handlers of these tabs, in their order. A tab without one is reported and left out. */
export function useTabHandlers(
  tabIds: readonly LumetraLoggingId[],
  onMissing: (id: LumetraLoggingId) => void,
) {
  const registered = useAllServices('ILoggingTabHandler');

  const report = useEffectEvent(onMissing);
  useEffect(() => {
    for (const id of tabIds) if (!registered.some((handler) => handler.id === id)) report(id);
  }, [tabIds, registered]);

  return tabIds.flatMap((id) => registered.find((handler) => handler.id === id) ?? []);
}
