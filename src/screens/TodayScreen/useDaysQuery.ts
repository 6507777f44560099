import type { CalendarDay } from '@orlenta/contract';
import { type IQueryProcessor, LumetraPubSub, type Query } from '@orlenta/lumetra';
import { useEffect, useEffectEvent, useState } from 'react';

import { useFailureMessage } from '#/hooks';
import type { QueryAnswer } from '#/services/cqrs/QueryAnswer';
import { useService } from '#/services/serviceLocator';

import { daySpan } from './daySpan';

interface DaysQuery<Data> {
  Query: new (startDate: Date, endDate: Date) => Query<QueryAnswer<Data | undefined>>;
  firstDay: CalendarDay;
  lastDay: CalendarDay;
  /** Whatever changes the answer: it is asked for again. */
  topics: readonly string[];
  /** What to show after an answer. A failure brings no data. */
  next: (data: Data | undefined, shown: Data | undefined) => Data;
}

/** What the server knows about some days, kept up to date. Absent until the first answer, also a failed one. */
export function useDaysQuery<Data>({ Query, firstDay, lastDay, topics, next }: DaysQuery<Data>) {
  const queryProcessor = useService<IQueryProcessor>('IQueryProcessor');
  const showFailure = useFailureMessage();
  const [shown, setShown] = useState<Data>();

  const onAnswer = useEffectEvent(({ data, errorMessage }: QueryAnswer<Data | undefined>) => {
    setShown(next(data, shown));
    if (errorMessage) showFailure(errorMessage);
  });

  useEffect(() => {
    let newestRequest = 0;
    let newestAnswer = 0;
    const load = async () => {
      const request = newestRequest + 1;
      newestRequest = request;
      const answer = await queryProcessor.processAsync(new Query(...daySpan(firstDay, lastDay)));
      if (request < newestAnswer) return;
      newestAnswer = request;
      onAnswer(answer);
    };
    const reload = () => void load();

    reload();
    topics.forEach((topic) => LumetraPubSub.subscribe(topic, reload));
    return () => {
      newestAnswer = Infinity;
      LumetraPubSub.unsubscribe(reload);
    };
  }, [Query, firstDay, lastDay, topics, queryProcessor]);

  return shown;
}
