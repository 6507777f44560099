import { dayOf } from '@orlenta/contract';
import { useLocalization } from '@orlenta/lumetra';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { useStore } from 'zustand';

import { useFailureMessage, useTopic } from '#/hooks';
import { HABIT_CHANGE_TOPICS, OWN_CHANGE_TOPICS, REFLECTION_CHANGE_TOPICS } from '#/messages';
import { useService } from '#/services/serviceLocator';
import { useCalendarDayStore } from '#/stores';

import { JournalLoader } from './JournalLoader';

const CHANGE_TOPICS = [...new Set([...HABIT_CHANGE_TOPICS, ...REFLECTION_CHANGE_TOPICS])];

/** The journal's months, kept current. `date` is read once. */
export function useJournal(date?: Date) {
  const queryProcessor = useService('IQueryProcessor');
  const showFailure = useFailureMessage();
  const [loader] = useState(
    () =>
      new JournalLoader({
        fetch: (query) => queryProcessor.processAsync(query),
        onFailure: showFailure,
        targetDay: date && dayOf(date),
      }),
  );

  const { languageTag } = useLocalization();
  const today = useCalendarDayStore((state) => state.today);
  const [changes, setChanges] = useState(0);
  useTopic(CHANGE_TOPICS, () => setChanges((count) => count + 1));
  useTopic(OWN_CHANGE_TOPICS, () => loader.markOutdated());

  // Behind another screen the reload waits: every tick on the Today tab would download three months.
  const isFocused = useIsFocused();
  const version = `${languageTag} ${today} ${changes}`;
  const loadedVersion = useRef<string>(undefined);
  useEffect(() => {
    if (!isFocused || loadedVersion.current === version) return;
    loadedVersion.current = version;
    void loader.reload();
  }, [loader, isFocused, version]);

  useEffect(
    () => () => {
      loader.stop();
      loadedVersion.current = undefined;
    },
    [loader],
  );

  return {
    ...useStore(loader.store),
    retry: () => void loader.reload('press'),
    loadMore: () => void loader.loadMore(),
  };
}
