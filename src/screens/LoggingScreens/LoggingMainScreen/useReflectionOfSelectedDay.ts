import { dayOf } from '@orlenta/contract';
import { useEffect } from 'react';

import { useQuery } from '#/hooks';
import { GetReflectionDataQuery } from '#/services/cqrs/QueriesIndex';
import { daySpan } from '#/services/habits/records/daySpan';
import { getMood } from '#/services/journal/reflection';
import { INITIAL_LOGGING_STATE, useLoggingStore } from '#/stores';

/** Takes what was written on the day out of the journal, ready to be edited. Tells whether there is a mood. */
export function useReflectionOfSelectedDay(selectedDate: string): { hasMood: boolean } {
  useEffect(() => useLoggingStore.setState(INITIAL_LOGGING_STATE, true), [selectedDate]);
  useQuery(new GetReflectionDataQuery(...daySpan(dayOf(selectedDate))), {
    onSuccess: (data) => data?.length && useLoggingStore.setState({ data }),
    // The menu works without the reflection.
    onFailure: () => {},
  });

  return { hasMood: useLoggingStore(({ data }) => getMood(data) !== undefined) };
}
