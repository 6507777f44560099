import { useEffectEvent, useLayoutEffect } from 'react';

import { type QueryResult, useQuery } from '#/hooks';
import { loadDraft } from '#/services/journal/reflectionDraft';
import { useLoggingStore } from '#/stores';

/**
 * Opens the draft, and loads the stored reflection of its day until that succeeds. The draft says what the day holds
 * only once this is "loaded": whoever writes earlier would write over a reflection unseen.
 *
 * @param source the draft is opened again when it changes
 */
export function useDraftLoad(source: unknown, open: () => void): QueryResult<unknown> {
  const onOpen = useEffectEvent(open);
  // Before the first paint, which could otherwise show the draft of another day.
  useLayoutEffect(() => onOpen(), [source]);
  const isKnown = useLoggingStore(({ knownDay }) => knownDay !== undefined);
  const query = useQuery({ key: source, load: loadDraft });
  return isKnown ? { status: 'loaded', data: undefined, hasFailed: false, retry: query.retry } : query;
}
