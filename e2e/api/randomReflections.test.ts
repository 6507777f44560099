import type { LogEntry, LogRecord } from '@orlenta/contract';
import { editLogs, type StoredLog, withMood } from '@orlenta/server/src/journal/logs';
import { container } from 'tsyringe';
import { expect, it } from 'vitest';

import type { InsertOrUpdateLoggingCommand } from '#/services/journal/commands';
import { LoggingType, toLogRecords } from '#/services/journal/reflection';
import {
  discardDrafts,
  entriesOf,
  openDraft,
  saveDraft,
  setDraftValues,
} from '#/services/journal/reflectionDraft';
import { useDateSelectionFromWeeklyCalendarStore, useLoggingStore } from '#/stores';

const DATE = '2027-03-08T12:00:00.000Z';

/** The same numbers for the same seed, from 0 to below 1. */
function randomFrom(seed: number) {
  let state = seed;
  return () => {
    state = Math.imul(state ^ (state >>> 15), 0x2c1b3c6d) + 0x297a2d39;
    return ((state ^ (state >>> 13)) >>> 0) / 2 ** 32;
  };
}

/** A request, or its response. All take equally long. */
const travel = () => new Promise((resolve) => setImmediate(resolve));

const contentOf = (logs: readonly LogRecord[]) =>
  logs.flatMap(({ type, data }) => (data.join('') ? [`${type}: ${[...data].sort().join()}`] : [])).sort();

/** Writes and corrects the reflection of one day over the server's rules, and returns what should be stored and what is. */
async function reflectAtRandom(seed: number) {
  const random = randomFrom(seed);
  const chance = (share: number) => random() < share;
  const steps: string[] = [];
  let stored: StoredLog[] = [];
  let saving = Promise.resolve();
  const storedEntries = (): LogEntry[] =>
    stored.map(({ type, data }) => ({
      type,
      date: DATE,
      data: data.map((one) => ({ data: one, dataType: null })),
    }));
  container.registerInstance('IQueryProcessor', {
    async processAsync() {
      await travel();
      const data = storedEntries();
      await travel();
      return { isSuccessful: true, data };
    },
  });
  container.registerInstance('ICommandBus', {
    async sendAsync(command: InsertOrUpdateLoggingCommand) {
      const { data, knownVersions = [] } = command.model;
      await travel();
      stored = withMood(editLogs(stored, data, knownVersions), data);
      await travel();
      command.result = true;
    },
  });
  const pick = (type: LoggingType, values: string[]) => {
    steps.push(`${type}: ${values.join()}`);
    setDraftValues(type, values);
  };

  discardDrafts();
  useDateSelectionFromWeeklyCalendarStore.setState({ selectedDate: DATE });
  let shown: LogEntry[] = [];
  let onScreen: LogEntry[] = [];
  for (let save = 0; save < 4; save++) {
    // Whoever is quick opens the wizard again while the save runs, over a screen that does not show it yet.
    if (chance(0.7)) {
      await saving;
      onScreen = storedEntries();
    }
    await openDraft(chance(0.5) ? [onScreen] : undefined, { isNew: chance(0.5) })();
    pick(LoggingType.Mood, [chance(0.5) ? '0' : '4']);
    for (const type of [LoggingType.Feeling, LoggingType.FeelingInfluencer])
      if (chance(0.7))
        pick(
          type,
          ['a', 'b', 'c'].filter(() => chance(0.5)),
        );
    if (chance(0.5)) pick(LoggingType.Note, [`Note ${save}`]);
    shown = useLoggingStore.getState().drafts.slice(0, 1).flatMap(entriesOf);
    steps.push('save');
    saving = saveDraft().then(() => {});
  }
  await saving;
  return { seed, steps, shown: contentOf(toLogRecords(shown)), stored: contentOf(stored) };
}

it('stores what the wizard showed at the last save, however often the day is corrected', async () => {
  for (let seed = 1; seed <= 1000; seed++) {
    const { shown, ...day } = await reflectAtRandom(seed);
    expect(day).toEqual({ ...day, stored: shown });
  }
});
