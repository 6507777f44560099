import { useState } from 'react';

import type { LoggingType } from '#/services/journal/reflection';

import { useLoggingScreenData } from '../../useLoggingScreenData';

interface Edit {
  values: readonly string[];
  /** What the user saw before the first change. */
  shown: readonly string[];
}

/**
 * The entries that a screen edits. They reach the draft only through `commit`. Until the first change they follow the
 * draft, since a slow load can still bring some.
 */
export function useWorkingValues(type: LoggingType) {
  const { values: stored, setLogData } = useLoggingScreenData(type);
  const [edit, setEdit] = useState<Edit>();
  const values = edit?.values ?? stored;
  return {
    stored,
    values,
    change: (changed: readonly string[]) => setEdit({ values: changed, shown: edit?.shown ?? stored ?? [] }),
    commit() {
      if (values) setLogData(values, edit?.shown);
      setEdit(undefined);
    },
  };
}
