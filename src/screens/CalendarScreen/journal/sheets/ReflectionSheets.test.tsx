import { dayOf, type LogEntry } from '@orlenta/contract';
import { act, createRef } from 'react';
import { afterEach, expect, it, vi } from 'vitest';

import type { DeleteLogCommand } from '#/services/cqrs/CommandsIndex';
import { journalMonths } from '#/services/journal/journalMonths';
import { LoggingType } from '#/services/journal/reflection';
import { render } from '#/testing/renderHook';

import { ReflectionSheets, type ReflectionSheetsRef } from './ReflectionSheets';

const mocks = vi.hoisted(() => ({
  sheet: { onEditButton() {}, onDeleteButton() {} },
  sent: [] as unknown[],
}));
vi.mock('./ManageDailyReflectionBottomSheet', () => ({
  ManageDailyReflectionBottomSheet: (props: typeof mocks.sheet) => {
    mocks.sheet = props;
    return null;
  },
}));
vi.mock('./DetailBottomSheet', () => ({ DetailBottomSheet: () => null }));
vi.mock('./DeleteReflectionModal', () => ({ DeleteReflectionModal: () => null }));
vi.mock('#/services/events/logEvent', () => ({ logEvent() {} }));
vi.mock('#/hooks', () => ({
  useCommand: () => ({ isBusy: false, send: async (command: unknown) => mocks.sent.push(command) > 0 }),
}));

afterEach(() => void vi.unstubAllEnvs());

it.each(['Europe/Berlin', 'America/Los_Angeles', 'Pacific/Auckland'])(
  'changes the shown day, also when the device has moved to %s since the journal was loaded',
  async (timeZone) => {
    vi.stubEnv('TZ', 'Europe/Berlin');
    const log: LogEntry = { type: LoggingType.Note, date: '2026-03-09T01:00:00Z', data: [] };
    const shownDay = dayOf(log.date);
    const texts = { localize: String, localizeNum: String };
    const [month] = journalMonths({ logs: [log] }, texts);
    vi.stubEnv('TZ', timeZone);

    const sheets = createRef<ReflectionSheetsRef>();
    const onEdit = vi.fn<(logs: LogEntry[][]) => void>();
    await render(<ReflectionSheets ref={sheets} onEdit={onEdit} />);
    sheets.current!.show(month!.data[0]!, LoggingType.Note);
    await act(async () => mocks.sheet.onEditButton());
    await act(async () => mocks.sheet.onDeleteButton());

    const { startDate, endDate } = (mocks.sent.at(-1) as DeleteLogCommand).data;
    const edited = onEdit.mock.lastCall![0].flat();
    expect([startDate, endDate, edited[0]!.date].map((date) => dayOf(date))).toEqual(Array(3).fill(shownDay));
  },
);
