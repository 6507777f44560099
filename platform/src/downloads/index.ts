import { useEffect, useState } from 'react';

import { onNetworkStateChange } from '../network';

/**
 * Counts the attempts to download what a component shows: after a reported failure, the next one begins when the
 * network is back.
 *
 * @example
 * const [attempt, reportFailure] = useDownloadAttempts();
 * useEffect(() => void load().then(setPicture, reportFailure), [attempt, reportFailure]);
 */
export function useDownloadAttempts(): [attempt: number, reportFailure: () => void] {
  const [state, setState] = useState({ attempt: 0, hasFailed: false });
  const [reportFailure] = useState(() => () => setState(({ attempt }) => ({ attempt, hasFailed: true })));
  useEffect(() => {
    if (!state.hasFailed) return undefined;
    return onNetworkStateChange(({ isInternetReachable }) => {
      if (isInternetReachable) setState(({ attempt }) => ({ attempt: attempt + 1, hasFailed: false }));
    });
  }, [state.hasFailed]);
  return [state.attempt, reportFailure];
}
