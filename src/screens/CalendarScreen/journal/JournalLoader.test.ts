import { dayOf } from '@orlenta/contract';
import dayjs from 'dayjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

import { journalMonths } from '#/services/journal/journalMonths';

import { JournalLoader } from './JournalLoader';

beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date(2027, 4, 31, 14, 30) }));
afterEach(() => void vi.useRealTimers());

const TEXTS = { localize: () => '', localizeNum: String };
const dateText = (date: Date | string) => dayjs(date).format('YYYY-MM-DD');
const nextTurn = () => new Promise((resolve) => setTimeout(resolve));

/** A loader over a server that has a reflection on each of the days. */
function journalOf(days: string[], targetDay?: string) {
  const server = { days, requests: [] as string[], isDown: false, delay: Promise.resolve() };
  const onFailure = vi.fn();
  const loader = new JournalLoader({
    onFailure,
    targetDay: targetDay ? dayOf(`${targetDay}T12:00`) : undefined,
    async fetch({ startDate, endDate }) {
      server.requests.push(`${dateText(startDate)} ${dateText(endDate)}`);
      const logs = server.days
        .filter((day) => day >= dateText(startDate) && day <= dateText(endDate))
        .map((day) => ({ type: 'mood', date: `${day}T12:00`, data: [] }));
      await server.delay;
      return server.isDown
        ? { isSuccessful: false, errorMessage: 'Down.' }
        : { isSuccessful: true, data: logs.length > 0 ? journalMonths({ logs }, TEXTS) : null };
    },
  });
  const listed = () =>
    loader.store.getState().sections?.map(({ data }) => data.map(({ date }) => dateText(date)));
  /** Holds back the responses to the requests that are sent until `release` is called. */
  const hold = () => {
    let release = () => {};
    server.delay = new Promise((resolve) => (release = resolve));
    return release;
  };
  return { loader, server, onFailure, listed, hold };
}

it('asks for 13 months in whole days, each day once, and then for nothing more', async () => {
  const { loader, server, listed } = journalOf([]);
  await loader.reload();
  await loader.loadMore();
  expect(listed()).toEqual([]);
  expect(server.requests).toEqual([
    '2027-02-28 2027-05-31',
    '2026-11-30 2027-02-27',
    '2026-08-31 2026-11-29',
    '2026-05-31 2026-08-30',
    '2026-04-30 2026-05-30',
  ]);
});

it('stops at the first window with data, skips empty ones, and joins a month that two windows share', async () => {
  const { loader, listed } = journalOf(['2026-04-29', '2026-05-01', '2027-02-27', '2027-02-28']);
  await loader.reload();
  expect(listed()).toEqual([['2027-02-28']]);
  await loader.loadMore();
  expect(listed()).toEqual([['2027-02-27', '2027-02-28']]);
  await loader.loadMore();
  expect(listed()).toEqual([['2026-05-01'], ['2027-02-27', '2027-02-28']]);
});

it('goes back to the day that it opens on', async () => {
  const { loader, listed } = journalOf(['2026-06-01', '2026-10-10', '2027-05-01'], '2026-10-10');
  await loader.reload();
  expect(listed()).toEqual([['2026-10-10'], ['2027-05-01']]);
});

it('loads once more after any number of changes during a load', async () => {
  const { loader, server, listed, hold } = journalOf(['2027-05-01']);
  const release = hold();
  const load = loader.reload();
  server.days = ['2027-05-01', '2027-05-31'];
  await Promise.all([loader.reload(), loader.reload()]);
  release();
  await load;
  expect(server.requests).toHaveLength(2);
  expect(listed()).toEqual([['2027-05-01', '2027-05-31']]);
});

it('neither waits for nor shows a load from before a change', async () => {
  const { loader, server, listed, hold } = journalOf([]);
  const release = hold();
  const load = loader.reload();
  loader.markOutdated();
  Object.assign(server, { days: ['2027-05-01'], delay: Promise.resolve() });
  await loader.reload();
  expect(listed()).toEqual([['2027-05-01']]);
  loader.markOutdated();
  release();
  await load;
  expect(listed()).toEqual([['2027-05-01']]);
});

it.each(['reload', 'loadMore'] as const)(
  'keeps the list when %s fails, shows one error and can continue',
  async (load) => {
    const { loader, server, onFailure, listed } = journalOf(['2026-10-10', '2027-05-01']);
    await loader.reload();
    Object.assign(server, { isDown: true, requests: [] });
    await loader[load]();
    expect(server.requests).toHaveLength(1);
    expect(onFailure.mock.calls).toEqual([['Down.', 'load']]);
    expect([listed(), loader.store.getState().isLoadingMore]).toEqual([[['2027-05-01']], false]);

    server.isDown = false;
    await loader.loadMore();
    expect(listed()).toEqual([['2026-10-10'], ['2027-05-01']]);
  },
);

it('drops older months that a reload has overtaken, and keeps those that were listed', async () => {
  const { loader, server, listed, hold } = journalOf(['2026-10-10', '2027-01-05', '2027-05-01']);
  await loader.reload();
  await loader.loadMore();
  const release = hold();
  void loader.loadMore();
  Object.assign(server, { days: ['2027-01-05', '2027-05-02'], delay: Promise.resolve() });
  await loader.reload();
  release();
  await nextTurn();
  expect(listed()).toEqual([['2027-01-05'], ['2027-05-02']]);
});

it.each([
  ['an empty journal', [], false],
  ['a journal from before a change', ['2027-05-01'], true],
])(
  'does not keep %s when a reload fails, and leaves the message to the screen',
  async (_, days, isChanged) => {
    const { loader, server, onFailure, listed } = journalOf(days);
    await loader.reload();
    if (isChanged) loader.markOutdated();
    server.isDown = true;
    await loader.reload();
    expect(listed()).toBeUndefined();
    expect(loader.store.getState()).toMatchObject({ hasFailed: true, errorMessage: 'Down.' });
    expect(onFailure).not.toHaveBeenCalled();
  },
);
