import { useEffectEvent, useLayoutEffect, useRef } from 'react';

import { type QueryResult, useQuery } from '#/hooks';
import type { openDraft } from '#/services/journal/reflectionDraft';
import { useLoggingStore } from '#/stores';

/**
 * Opens the draft, and loads the stored reflection of its day until that succeeds. The draft says what the day holds
 * only once this is "loaded": whoever writes earlier would write over a reflection unseen.
 *
 * @param source the draft is opened again when it changes
 */
export function useDraftLoad(
  source: unknown,
  open: () => ReturnType<typeof openDraft>,
): QueryResult<unknown> {
  const onOpen = useEffectEvent(open);
  const load = useRef<ReturnType<typeof openDraft>>(undefined);
  // Before the first paint, which could otherwise show the draft of another day.
  useLayoutEffect(() => void (load.current = onOpen()), [source]);
  const isKnown = useLoggingStore(({ drafts }) => drafts[0]?.stored !== undefined);
  const query = useQuery({ key: source, load: async () => load.current!() });
  return isKnown ? { status: 'loaded', data: undefined, hasFailed: false, retry: query.retry } : query;
}
