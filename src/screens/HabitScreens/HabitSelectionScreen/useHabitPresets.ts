import type { HabitPreset } from '@orlenta/contract';
import { type IQueryProcessor, useLocalization } from '@orlenta/lumetra';
import { useEffect, useEffectEvent, useState } from 'react';

import { useFailureMessage } from '#/hooks';
import { GetHabitPresetsQuery } from '#/services/cqrs/QueriesIndex';
import { useService } from '#/services/serviceLocator';

/** The presets by the name of their category, in the language of the app. */
export function useHabitPresets() {
  const queryProcessor = useService<IQueryProcessor>('IQueryProcessor');
  const { languageTag } = useLocalization();
  const showFailure = useFailureMessage();
  const [presets, setPresets] = useState<Record<string, HabitPreset[]>>();
  const [hasFailed, setHasFailed] = useState(false);
  const [attempt, setAttempt] = useState(0);

  const fail = useEffectEvent((errorMessage?: string) => {
    setHasFailed(true);
    showFailure(errorMessage);
  });

  useEffect(() => {
    let isCurrent = true;
    void queryProcessor.processAsync(new GetHabitPresetsQuery()).then((answer) => {
      if (!isCurrent) return;
      if (answer.isSuccessful) setPresets(answer.data);
      else fail(answer.errorMessage);
    });
    return () => void (isCurrent = false);
  }, [queryProcessor, languageTag, attempt]);

  const retry = () => {
    setHasFailed(false);
    setAttempt(attempt + 1);
  };
  return { presets, hasFailed, retry };
}
