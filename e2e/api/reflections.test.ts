import { dayOf, type LogEntry } from '@orlenta/contract';
import { beforeEach, expect, it } from 'vitest';

import { DeleteLogCommand, GetReflectionDataQuery } from '#/services/cqrs/CommandsAndQueriesIndex';
import { daySpan } from '#/services/habits/records/daySpan';
import { type LoggingType, toLogRecords } from '#/services/journal/reflection';
import {
  discardDrafts,
  lastSentFor,
  openDraft,
  saveDraft,
  setDraftValues,
} from '#/services/journal/reflectionDraft';
import { useDateSelectionFromWeeklyCalendarStore } from '#/stores';

import { startApp } from './startApp';
import { runUnreliableNetwork } from './unreliableNetwork';

const LOG = '/api/v1/log';
const JOURNAL = '/api/v1/journal';
/** The app gives up after as many attempts. */
const ATTEMPTS = 3;

const network = runUnreliableNetwork();
const date = new Date();
const [startDate, endDate] = daySpan(dayOf(date));
let app: Awaited<ReturnType<typeof startApp>>;

beforeEach(async () => {
  app = await startApp(network.url);
  await app.authentication.authWithSilentUser();
  useDateSelectionFromWeeklyCalendarStore.setState({ selectedDate: date.toISOString() });
  discardDrafts();
});

type Reflection = Partial<Record<`${LoggingType}`, string[]>>;

async function load(): Promise<LogEntry[]> {
  const { data } = await app.queryProcessor.processAsync(new GetReflectionDataQuery(startDate, endDate));
  return data ?? [];
}

/** Another device replaces the whole day. */
const writeElsewhere = (reflection: Reflection) =>
  app.appApi.post(LOG, {
    logData: Object.entries(reflection).map(([type, data]) => ({ type, data })),
    date,
    startDate,
    endDate,
  });

const pick = (reflection: Reflection, shown?: string[]) => {
  for (const [type, values] of Object.entries(reflection)) setDraftValues(type as LoggingType, values, shown);
};

const save = async () => (await saveDraft()).result;

const open = (...args: Parameters<typeof openDraft>) => openDraft(...args)();

/** Opens the wizard with what a screen shows. */
async function edit(): Promise<void> {
  await open([await load()]);
}

/** The mood is picked before the day has loaded. */
async function editBeforeLoad(): Promise<void> {
  const load = open();
  pick({ mood: ['1'] });
  await load;
}

async function editOffline(): Promise<void> {
  network.addFault({ path: JOURNAL, times: 1, refusal: 'Not now' });
  await open();
}

async function saveWithoutAnswer(): Promise<void> {
  network.addFault({ path: LOG, times: ATTEMPTS, losesResponse: true });
  expect(await save()).toBe(false);
}

/** The wizard is closed during a slow save, and opened again with what the screens still show. */
async function saveAndEditAgain(): Promise<void> {
  const { arrived, release } = network.holdRequest(LOG);
  const first = save();
  await arrived;
  await edit();
  release();
  expect(await first).toBe(true);
}

/** The reload of the screen from which the wizard opens is slower than the user. */
async function saveAndEditBeforeReload(): Promise<void> {
  const shown = [await load()];
  await open(shown);
  pick({ note: ['Draft'] });
  await save();
  await open(shown);
}

const full: Reflection = { mood: ['1'], feeling: ['3'], feeling_influencer: ['4'], note: ['Theirs'] };

it.each<[string, Reflection, (() => unknown)[], Reflection]>([
  [
    'what was added, when the mood changes',
    { mood: ['1'] },
    [edit, () => writeElsewhere(full), () => pick({ mood: ['4'] })],
    { ...full, mood: ['4'] },
  ],
  [
    'a mood that was changed, when a note is added',
    { mood: ['1'] },
    [edit, () => writeElsewhere({ mood: ['4'] }), () => pick({ mood: ['1'], note: ['Mine'] })],
    { mood: ['4'], note: ['Mine'] },
  ],
  [
    'both notes and all feelings',
    { mood: ['1'] },
    [edit, () => writeElsewhere(full), () => pick({ feeling: ['0'], note: ['Mine'] })],
    { ...full, feeling: ['0', '3'], note: ['Mine\n\nTheirs'] },
  ],
  [
    'nothing that the person has removed',
    full,
    [edit, () => pick({ mood: ['4'], feeling_influencer: [], note: ['Mine'] })],
    { mood: ['4'], feeling_influencer: [], note: ['Mine'] },
  ],
  [
    'no feelings of the former mood',
    full,
    [edit, () => pick({ mood: ['4'] }), () => pick({ feeling: ['24'] })],
    { ...full, mood: ['4'], feeling: ['24'] },
  ],
  [
    'a deletion, but for what was changed since',
    full,
    [edit, () => writeElsewhere({}), () => pick({ mood: ['1'], feeling: ['3', '0'] })],
    { mood: ['1'], feeling: ['3', '0'] },
  ],
  [
    'what a slow load brings to a step that has been filled in already',
    full,
    [editBeforeLoad, () => pick({ feeling: ['0'], feeling_influencer: ['4'], note: ['Mine'] }, [])],
    { ...full, feeling: ['0', '3'], note: ['Mine\n\nTheirs'] },
  ],
  [
    'a day that could not be loaded',
    full,
    [editOffline, () => pick({ mood: ['4'], note: ['Mine'] })],
    { ...full, mood: ['4'], note: ['Mine\n\nTheirs'] },
  ],
  [
    'a note that was hidden by one written offline',
    { mood: ['1'], note: ['Theirs'] },
    [editOffline, () => pick({ mood: ['1'], note: ['Mine'] }), () => open()],
    { mood: ['1'], note: ['Mine\n\nTheirs'] },
  ],
  [
    'only the last version after a save whose response was lost',
    { mood: ['1'] },
    [edit, () => pick({ note: ['Draft'] }), saveWithoutAnswer, () => pick({ note: ['Mine'] })],
    { mood: ['1'], note: ['Mine'] },
  ],
  [
    'only the corrected note after a slow save',
    {},
    [edit, () => pick({ mood: ['1'], note: ['Draft'] }), saveAndEditAgain, () => pick({ note: ['Mine'] })],
    { mood: ['1'], note: ['Mine'] },
  ],
  [
    'only the corrected note while the screen still shows an earlier one',
    { mood: ['1'], note: ['Old'] },
    [saveAndEditBeforeReload, () => pick({ note: ['Mine'] })],
    { mood: ['1'], note: ['Mine'] },
  ],
  [
    'the first version again after a save whose response was lost',
    full,
    [edit, () => pick({ note: ['Draft'] }), saveWithoutAnswer, () => pick({ note: ['Theirs'] })],
    full,
  ],
  [
    'what was added after a save whose response was lost',
    { mood: ['1'] },
    [edit, () => pick({ mood: ['4'] }), saveWithoutAnswer, () => writeElsewhere({ ...full, mood: ['4'] })],
    { ...full, mood: ['4'] },
  ],
])(
  'saving a reflection keeps %s',
  async (_, stored, steps, expected) => {
    await writeElsewhere(stored);
    for (const step of steps) await step();
    expect(await save()).toBe(true);
    const entries = (await load()).map(({ type, data }) => [type, data.map((value) => value.data)]);
    expect(Object.fromEntries(entries)).toEqual(expected);
  },
  20_000,
);

it('deletes a reflection whose correction is still on its way', async () => {
  await writeElsewhere(full);
  await edit();
  const shown = toLogRecords(await load());
  pick({ mood: ['4'], note: ['Mine'] });
  const { arrived, release } = network.holdRequest(LOG);
  const saving = save();
  await arrived;
  const deletion = new DeleteLogCommand({
    startDate: startDate.toISOString(),
    endDate: endDate.toISOString(),
    types: Object.keys(full),
    logData: [...shown, ...lastSentFor(dayOf(date))],
  });
  const deleting = app.commandBus.sendAsync(deletion);
  // Without the order the deletion would end first.
  await Promise.race([deleting, new Promise((resolve) => setTimeout(resolve, 200))]);
  release();
  await Promise.all([saving, deleting]);
  expect([deletion.result, toLogRecords(await load())]).toEqual([true, []]);
});
