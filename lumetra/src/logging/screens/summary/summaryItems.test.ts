import { expect, it } from 'vitest';

import { LumetraEmojis } from '../../../emoji';
import { LumetraLoggingId } from '../../data/LumetraLoggingId';
import { toRecord } from '../../data/useLoggingSheetStore';
import { getLogEmojis, toSummaryRows } from './summaryItems';

const { Emotion, Menstruation, Notes, Pill, Supplements, Symptoms, Weight } = LumetraLoggingId;

it.each([
  [Menstruation, [['0']], ['prohibited']],
  [Emotion, [['12']], ['objectAndSymbolsHalfMoon']],
  [Symptoms, [['12', '0'], ['12']], ['fire', 'highVoltage']],
  [Symptoms, [['15']], []],
  [Notes, [['Slept well'], ['7']], ['objectAndSymbolsNote']],
  [Supplements, [['0', '3']], ['objectAndSymbolsPill']],
  [Weight, [['7']], undefined],
  [Pill, [], undefined],
] as const)('shows the %s logs %j as %j', (type, logs, pictures) => {
  const records = logs.map((values) => toRecord(type, new Date(), values));
  expect(getLogEmojis(type, records)).toEqual(pictures?.map((name) => LumetraEmojis[name]));
});

it("lists the user's tabs first, then the removed ones that have a log, disabled", () => {
  const items = [
    { id: Emotion, logEmojis: [] },
    { id: Menstruation },
    { id: Notes },
    { id: Weight, logLabelSuffix: '70 kg' },
    { id: Pill },
  ];
  expect(toSummaryRows(items, [Pill, Menstruation]).map(({ id, disabled }) => [id, disabled])).toEqual([
    [Pill, false],
    [Menstruation, false],
    [Emotion, true],
    [Weight, true],
  ]);
});
