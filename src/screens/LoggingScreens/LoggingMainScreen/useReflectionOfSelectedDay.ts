import { dayOf, startOfDay } from '@orlenta/contract';
import type { IQueryProcessor } from '@orlenta/lumetra';
import { useEffect } from 'react';

import { GetReflectionDataQuery } from '#/services/cqrs/QueriesIndex';
import { getMood } from '#/services/journal/reflection';
import { useService } from '#/services/serviceLocator';
import { INITIAL_LOGGING_STATE, useLoggingStore } from '#/stores';

/** Takes what was written on the day out of the journal, ready to be edited. Tells whether there is a mood. */
export function useReflectionOfSelectedDay(selectedDate: string): { hasMood: boolean } {
  const queryProcessor = useService<IQueryProcessor>('IQueryProcessor');

  useEffect(() => {
    useLoggingStore.setState(INITIAL_LOGGING_STATE, true);
    const day = dayOf(selectedDate);
    const end = new Date(startOfDay(day + 1).getTime() - 1);
    let isOpen = true;
    void queryProcessor.processAsync(new GetReflectionDataQuery(startOfDay(day), end)).then(({ data }) => {
      if (isOpen && data?.length) useLoggingStore.setState({ data });
    });
    return () => void (isOpen = false);
  }, [queryProcessor, selectedDate]);

  return { hasMood: useLoggingStore(({ data }) => getMood(data) !== undefined) };
}
